export * from '../../src/platform/views/TabSwiper.web';
