namespace Fernreach.Client.Creatures.Catching;

/// <summary>A creature that appears in the wild: its enemy row and its species.</summary>
public sealed record WildCreature(JxLocalEnemyInfo Enemy, JxLocalCharacterInfo Species)
{
    public bool IsFlash => Species.m_isFlash == 1;

    public int Rare => Species.m_rare;

    /// <returns>Null when either row is missing.</returns>
    public static WildCreature? Of(int enemyId) =>
        JxCharacterDataMgr.SharedInstance.GetLocalEnemyInfo(enemyId) is { } enemy
        && JxCharacterDataMgr.SharedInstance.GetLocalCharacter(enemy.m_petId) is { } species
            ? new(enemy, species)
            : null;

    /// <summary>Tells whoever sets out for a creature that nobody meets in that grass at this hour.</summary>
    public static void TellIfHidden(JxLocalCharacterInfo? species, int grassId)
    {
        var (scenes, hour) = (JxSceneDataMgr.SharedInstance, UIWeatherMgr.GetCurrentHour());
        var wild = scenes
            .GetAllAppearPetList()
            .Find(row => row.m_grassId.Contains(grassId) && Of(row.m_id)?.Species.IsOf(species?.m_cid ?? 0) == true);
        if (hour < 0 || scenes.GetLocalWeatherAppearWeightInfo(wild?.m_appearWeight ?? 0)?.WeightAt(hour) != 0)
            return;
        var key = JxLocalWeatherAppearWeight.IsDay(hour) ? "WILD_ONLY_AT_NIGHT" : "WILD_ONLY_BY_DAY";
        JxPopupWindow.ShowText(key, species?.m_name);
    }

    /// <summary>The order of the maps' lists: flash creatures first, then the rarer. Unknown ones are left out.</summary>
    public static List<T> RarestFirst<T>(IEnumerable<T> rows, Func<T, int> enemyIdOf) =>
        [
            .. from row in rows
            let wild = Of(enemyIdOf(row))
            where wild != null
            orderby wild.IsFlash descending, wild.Rare descending
            select row,
        ];

    /// <summary>The order of the creatures around the player: by band of distance, and within a band the rarer first.</summary>
    public static List<IncensePet> NearestFirst(IEnumerable<IncensePet> pets)
    {
        var data = JxCharacterDataMgr.SharedInstance;
        return
        [
            .. pets.OrderBy(pet => data.GetDistanType(pet.distance))
                .ThenByDescending(pet => data.GetLocalCharacter(pet.petId)?.m_rare),
        ];
    }

    /// <summary>Shows a species in a list row: a bare icon, and beside it the name in the colour of its rarity.</summary>
    public static void Show(int petId, JxUICharacterBaseSlot slot, Label name)
    {
        slot.DestroyIconSet();
        slot.Create(petId, 0);
        slot.HideNameLabel(true);
        slot.HideLvLabel(true);
        JxCharacterDataMgr.SetNameByPetRank(new Card { cardId = petId }, name);
    }
}
