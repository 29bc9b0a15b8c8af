/*
 * Puts a sentence about its use in front of each trait stone's description. The use is found by
 * looking for the stone among the materials of slate studies, compositions and equipment recipes.
 * SlateStudyRows must have added its study rows first, or stones that slates need would be
 * described as having no such use.
 */
namespace Fernreach.Content.Tables.Hooks;

/// <summary>Has every trait stone tell what it is for.</summary>
public sealed class StoneUses : ITableHook
{
    /// <summary>After the slates have their materials.</summary>
    public int Order => 140;

    public void Derive(TableBuild build)
    {
        var items = build.Tables.Items;
        foreach (var stone in items.m_itemList.Where(item => item.Kind == ItemType.E_CHARACTERISTIC_STONE))
        {
            bool isForSlates = items.m_StudyMachineList.Exists(study =>
                study.material.Exists(need => need.m_materialId == stone.m_id)
            );
            // A place in either list is enough, as both lead to held items.
            bool isForHeldItems =
                items.m_CompositionList.Exists(formula =>
                    formula.materials.Exists(need => need.m_materialId == stone.m_id)
                )
                || items.m_equipmentDecomposeList.Exists(recipe =>
                    recipe.m_matItemList.Exists(need => need.m_id == stone.m_id)
                );
            string use = (isForHeldItems, isForSlates) switch
            {
                (true, true) => "For making the best held items, and for studying slates, under Research.",
                (true, false) => "For making the best held items.",
                (false, true) => "For studying slates, under Research.",
                _ => "Nothing is made with it, but its shards make other stones, under Research.",
            };
            // The old text is kept behind the new sentence, so a second run would add the sentence
            // twice.
            stone.m_desc = $"{use} {stone.m_desc}";
        }
    }
}
