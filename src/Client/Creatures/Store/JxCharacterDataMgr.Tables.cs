/*
 * Loads the creature tables from their file into Table and answers lookups of species, enemies and
 * related rows. LoadCharacterInfo has to run first, since until then the lists are those of an
 * empty table and searches find nothing. The list properties read through Table, so a new load
 * reaches them at once. Most lookups scan a list from the front and return the first match or
 * null. ResetLocalCharacterNames and ChangeCharacterResNameToFake write into the loaded rows, so
 * they must follow a load, and the next load undoes them.
 */
namespace Fernreach.Client.Creatures.Store;

public partial class JxCharacterDataMgr
{
    /// <summary>The element of a species that the table lacks.</summary>
    private const int UnknownElement = -2;

    /// <summary>The creature tables, with the rules that the server follows too. Empty until they are loaded.</summary>
    public JxLocalCharacterList Table { get; private set; } = new();

    public List<JxLocalCharacterInfo> m_localCharacterList => Table.m_characterList;
    public List<JxLocalEnemyInfo> m_localEnemyList => Table.m_enemyList;

    [Unused]
    public List<JxLocalCharacterLvExp> m_lvExpInfoList => Table.m_lvExpList;
    public List<JxLocalCharacterUpgradeCond> m_characterUpgradeCondList => Table.m_upgradeCondList;

    [Unused]
    public List<JxLocalCharacterImproveCond> m_characterImproveCondList => Table.m_improveCondList;

    [Unused]
    public List<JxLocalCharacterAwakeCondition> m_characterAwakeCondList => Table.m_characterAwakeList;

    [Unused]
    public List<JxLocalCharacterStarCond> m_characterStarCondList => Table.m_starCondList;

    [Unused]
    public List<JxLocalCharacterStarUpgradeCntx> m_starUpgradeCntxList => Table.m_starUpgradeCntxList;
    public List<JxLocalCharacterStarUpgradeAbility> m_starUpgradeAbilityList => Table.m_starUpgradeAbilityList;

    [Unused]
    public List<JxLocalCharacterAwakeAblityList> m_awakeAblityList => Table.m_awakeAblityList;
    public List<JxLocalPersonality> m_personalityList => Table.m_personalityList;
    public List<JxLocalCharacterUpgradeAblityList> m_upgradeAblityList => Table.m_upgradeAblityList;
    public List<JxLocalCharacterResetInfo> m_characterResetList => Table.m_characterResetList;
    public List<JxLocalCharacterGrowSkillInfo> m_characterGrowSkillList => Table.m_characterGrowSkillList;
    public List<JxLocalCharacterStudySkillInfo> m_characterStudySkillList => Table.m_characterStudySkillList;
    public List<JxLocalAwakenStageList> m_awakenStageList => Table.m_awakenStageList;

    [Unused]
    public List<JxLocalAwakenExpList> m_awakenExpList => Table.m_awakenExpList;
    public List<JxLocalInscenseAutoPrice> m_InscenseAutoPriceList => Table.m_InscenseAutoPriceList;
    public List<JxLocalAdditionalweight> m_AdditionalweightList => Table.m_additionalweightList;
    public List<JxLocalSpeGuideInfo> m_localSpeGuideInfoList => Table.m_speGuideInfoList;
    public JxLocalMegaEvoCntx? m_localMegaEvoCntx => Table.m_megaEvoCntx;

    public void LoadLocalCharacterData() => LoadCharacterInfo();

    public void LoadCharacterInfo()
    {
        // Starting from a new object keeps rows of an earlier load from staying or doubling. Until
        // the file has been read, lookups find nothing.
        Table = new();
        JxFileUtils.ReadPbFile(TableFiles.Pets.Path, Table);
    }

    /// <summary>
    /// The type of the argument decides what is looked up: an int is a species id, a long the id of
    /// an owned creature. A species id widened to long therefore searches the player's creatures
    /// and logs an error when it finds none.
    /// </summary>
    public JxLocalCharacterInfo? GetLocalCharacter(int cardId) => m_localCharacterList.Find(row => row.m_id == cardId);

    /// <summary>The species of an owned creature.</summary>
    public JxLocalCharacterInfo? GetLocalCharacter(long serId) =>
        GetPbCharacter(serId) is { } card ? SpeciesOf(card) : null;

    /// <summary>
    /// Compares with the name now in the row, so after ChangeCharacterResNameToFake the substitute
    /// name must be given. If species share a model, the first in the table is returned.
    /// </summary>
    public JxLocalCharacterInfo? GetLocalCharacter(string modelName) =>
        m_localCharacterList.Find(row => row.m_modelName == modelName);

    /// <summary>
    /// Null when the table lacks the species, which callers have to allow for, as the record comes
    /// from the server and the table from a file.
    /// </summary>
    public static JxLocalCharacterInfo? SpeciesOf(Card card) => SharedInstance.GetLocalCharacter(card.cardId);

    /// <summary>
    /// Passes on the table's list itself, so changes to it reach all later lookups.
    /// GetLocalDatasBySerise builds a new list, though its rows are still the shared ones.
    /// </summary>
    public List<JxLocalCharacterInfo> GetLocalCharacterList() => m_localCharacterList;

    public List<JxLocalCharacterInfo> GetLocalDatasBySerise(int serise) =>
        m_localCharacterList.FindAll(row => row.m_serise == serise);

    /// <summary>
    /// Follows m_superiorId from row to row and stops where it is 0 or names a species that the
    /// table lacks. If 1 leads to 2 and 2 to 3, which leads nowhere, the result is species 3. The
    /// table must hold no circle, since the recursion ends only at such a last row.
    /// </summary>
    [Unused]
    public JxLocalCharacterInfo GetLocalHighestCharacter(JxLocalCharacterInfo species) =>
        species.m_superiorId > 0 && GetLocalCharacter(species.m_superiorId) is { } next
            ? GetLocalHighestCharacter(next)
            : species;

    [Unused]
    public string GetLocalCharacterModelName(int cardId) => GetLocalCharacter(cardId)?.m_modelName ?? "";

    [Unused]
    public string GetLocalCharacterModelName(long serId) => GetLocalCharacter(serId)?.m_modelName ?? "";

    /// <summary>
    /// The -2 is given when the row is missing; a species in the table returns its own value
    /// unchanged.
    /// </summary>
    public int GetCharacterElement1(int petId) => GetLocalCharacter(petId)?.m_elementType1 ?? UnknownElement;

    public int GetCharacterElement2(int petId) => GetLocalCharacter(petId)?.m_elementType2 ?? UnknownElement;

    public JxLocalEnemyInfo? GetLocalEnemyInfo(int enemyId)
    {
        var enemy = m_localEnemyList.Find(row => row.m_id == enemyId);
        // A miss is logged but still returned as null, so callers need their own fallback:
        // CreateCardInfo turns to the latest moves of the species, and GetPetPowerNum goes on
        // without an enemy's base values.
        if (enemy == null)
            JxStringUtils.LogError($"There is no enemy {enemyId}.");
        return enemy;
    }

    /// <summary>
    /// Takes in only rows of the wild type, so enemies of the same species with another type are
    /// left out. The ids keep the order of the table, and the list is empty if there are none.
    /// </summary>
    public List<int> GetEnemyIdByPetId(int petId) =>
        [
            .. m_localEnemyList
                .Where(row => row.m_type == JxLocalEnemyInfo.WildType && row.m_petId == petId)
                .Select(row => row.m_id),
        ];

    /// <summary>The species that live in the current area.</summary>
    [Unused]
    public static List<JxLocalCharacterInfo> GetAreaPetInfoList() =>
        SharedInstance.m_localCharacterList.FindAll(row =>
            row.m_AttributeAreaIdList.Contains(JxSceneDataMgr.currentSceneId)
        );

    /// <summary>
    /// Returns all the rows of a species, or an empty list; GetLocalAdditionalweight returns just
    /// the first, or null.
    /// </summary>
    public List<JxLocalAdditionalweight> GetLocalAdditionalweightlist(int cardId) =>
        m_AdditionalweightList.FindAll(row => row.m_petId == cardId);

    [Unused]
    public JxLocalAdditionalweight? GetLocalAdditionalweight(int cardId) =>
        m_AdditionalweightList.Find(row => row.m_petId == cardId);

    public JxLocalSpeGuideInfo? GetLocalSpeGuideInfo(SpeGuideType type) =>
        m_localSpeGuideInfoList.Find(row => row.m_functionType == (int)type);

    public List<JxLocalInscenseAutoPrice> GetLocalInscenseAutoPrice() => m_InscenseAutoPriceList;

    /// <summary>How far away a lured creature is: 1 for the nearest, up to 6.</summary>
    public int GetDistanType(int dis) => JxPersonalityDataMgr.SharedInstance.Data.m_appearDisInfoList[0].BandOf(dis);

    /// <summary>Where the server asks for it, every species is called after its rarity only.</summary>
    [Unused]
    public void ResetLocalCharacterNames()
    {
        if (!JxFunctionOpenDataMgr.IsFuncOpen(FuncType.E_FORCE_RENAME_CHARACTER))
            return;
        // Writes into the shared rows, so the new name shows wherever m_name is read. It is formed
        // from the rarity and not from the old name, so a second run gives the same result.
        foreach (var species in m_localCharacterList)
        {
            // A rarity of 3, if PetRare defines it, takes the text under UNNAME_RARE_3. An
            // undefined one keeps its name and is logged, and the loop goes on.
            if (Enum.IsDefined((PetRare)species.m_rare))
                species.m_name = JxLocalization.Get($"UNNAME_RARE_{species.m_rare}");
            else
                JxStringUtils.LogError($"{species.m_name} has the unknown rarity {species.m_rare}.");
        }
    }

    /// <summary>Where the platform asks for it, every species takes its substitute model and name.</summary>
    public void ChangeCharacterResNameToFake()
    {
        if (!JxPlatformDataMgr.SharedInstance.IsFakeModel())
            return;
        // The substitute columns stay as they are, so a second run changes nothing, but the former
        // model and name are gone until the tables are loaded again. ResetLocalCharacterNames
        // writes m_name too, so whichever runs last decides the name.
        foreach (var species in m_localCharacterList)
            (species.m_modelName, species.m_name) = (species.m_fakeModleRes, species.m_fakeName);
    }
}
