namespace Fernreach.Client.Creatures.Research;

/// <summary>Small things that the pages of the research hall draw alike.</summary>
public static class ResearchViews
{
    /// <summary>Colours an element's plate and writes its name on it.</summary>
    public static void ShowElement(this Sprite plate, int element)
    {
        plate.SpriteName = $"element_type_{element}";
        plate.Object.Child<Label>("Label").Key = $"ELEMENT_TYPE_EX_{element}";
    }

    public static void ShowItemIcon(this Sprite icon, JxLocalItemInfo? item)
    {
        if (item != null)
            icon.Atlas = JxAtlasResMgr.SharedInstance.GetItemAtlas(item);
        icon.SpriteName = $"{item?.m_iconName}";
    }

    /// <summary>A creature quality on its own: its text begins with a line for the creature's name.</summary>
    public static string QualityName(int quality) => Localization.Format($"PET_QUALITY_{quality}", "").Trim();

    /// <summary>Shows a species with nothing of an individual: no level, no name unless asked for.</summary>
    public static void ShowSpecies(this JxUICharacterBaseSlot slot, int speciesId, bool named = false)
    {
        slot.Create(
            new Card
            {
                cardId = speciesId,
                quality = 1,
                level = 1,
                star = 1,
                hp = 1,
            }
        );
        slot.HideLvLabel(true);
        slot.HideStatusSprite();
        slot.HideNameLabel(!named);
    }
}
