import { main } from '../service';

main('/Item/ItemHandler/GetCategory', ({ body, world }) => ({
  List: body.Conditions.CategoryModel?.includes(3) ? world.videoCategories : world.newsCategories,
}));

main('/UserHandler/GetItemsCategory', ({ visitor, world }) => {
  const isSelected = ({ ID }: { ID: number }) => (visitor?.categoryIDs ?? world.firstCategoryIDs).includes(ID);
  return {
    SelectedList: world.newsCategories.filter(isSelected),
    UnSelectedList: world.newsCategories.filter((category) => !isSelected(category)),
  };
});
