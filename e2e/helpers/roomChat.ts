import type { Page } from '@playwright/test';
import type { RoomChatMessage } from '#/net/contract/comments';
import type { Sandbox } from '../../sandbox/server';

/** The number of clients that have subscribed to an MQTT topic. */
export const members = (sandbox: Sandbox, topic: string) =>
  [...sandbox.world.connections].filter(({ topics }) => topics.has(topic)).length;

/** A chat message; all have the same sender and time. */
export const message = (Text: string): RoomChatMessage => ({
  UserID: 7,
  UserName: '阿明',
  Text,
  CreatedAt: 1780000000,
});

export const say = (sandbox: Sandbox, topic: string, text: string) =>
  sandbox.publish(topic, JSON.stringify(message(text)));

/** The messages of the current chat, oldest first. */
export const lines = (page: Page) => page.getByRole('log', { name: '聊天' }).last().getByText(/：./);

export const tab = (page: Page, name: string) => page.getByRole('tab', { name });
