namespace Fernreach.Client.Creatures.Store;

public partial class JxUIDataMgr
{
    /// <summary>The opening level of a system that no level gates.</summary>
    private const int NoLevel = 200;
    private const int DefaultGuildSize = 20;
    private const int DefaultGuildExp = 100_000;
    private const int GuildResearchKinds = 7;
    private const int TopArenaLevel = 8;
    private const int CrystalMallPage = 2;
    private const int TicketShardId = 100210046;
    private const int ExhibitedCreature = 2;

    private static JxPlayer Player => JxPlayer.sharedInstance;
    private static JxItemDataMgr Items => JxItemDataMgr.SharedInstance;
    private static JxCharacterDataMgr Creatures => JxCharacterDataMgr.SharedInstance;

    public int GetActivityOpenLvNum(int Id) => SystemRow(Id)?.XnlDate_2 ?? 0;

    public int GetActivityOpenLvs(int Id) => SystemRow(Id)?.XnlDate_2 ?? NoLevel;

    /// <summary>Whether the player's level has opened a system.</summary>
    public bool GetActivityOpenLv(int Id) =>
        GetActivityOpenLvs(Id) is var level && (level == NoLevel || Player.GetLv() >= level);

    public int GetActiveOpenQuestId(int id) => SystemRow(id)?.XnlDate_4 ?? NoLevel;

    /// <summary>True only for the sparring ring once it is open; until then the player is told its level.</summary>
    public bool GetIsLockActive(OpenUIStyle style) =>
        style == OpenUIStyle.OPENUI_TZLT
        && Allow(GetActivityOpenLv((int)style), "ACTIVITY_TITLE_573", GetActivityOpenLvNum((int)style));

    public string GetPlayerAvatarName(int id) =>
        m_CharacterSkinXml.Values.FirstOrDefault(skin => skin.m_SkinId == id)?.m_SkinResource ?? "0";

    [Unused]
    public int GetGuildMaxNum(int Lv) => GuildGrade(Lv)?.m_guildNumber ?? DefaultGuildSize;

    [Unused]
    public int GetGuildMaxExp(int Lv) => GuildGrade(Lv)?.m_nextGradeLv ?? DefaultGuildExp;

    /// <summary>The factor that the guild's research gives for each kind of effect.</summary>
    [Unused]
    public List<float> GetGuildStudyData()
    {
        var factors = Enumerable.Repeat(1f, GuildResearchKinds).ToList();
        foreach (var id in m_AllianceInfo.allianceId == 0 ? [] : m_AllianceResearchInfoSC.unlockIds)
        {
            if (
                m_ElfCenterInfo.m_JxPResarchScienceData.Find(row => row.m_researchId == id) is
                { m_effectType: >= 1 and <= GuildResearchKinds } research
            )
                factors[research.m_effectType - 1] = research.m_researchEffect;
        }
        return factors;
    }

    public long GetGuardianPet() => m_AllianceInfo.guardianId;

    /// <summary>Withdraws the player's guardian from the guild.</summary>
    [Unused]
    public void SetGuardianPet()
    {
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_RECHARGE_GUILD_MSG_9024, new SubmitGuardianCardCS());
        m_AllianceInfo.guardianId = 0;
    }

    /// <summary>Whether the free summon of a pool is ready.</summary>
    public bool GetIsCanEggs(int k) =>
        JxUISystem.Instance.m_ShopClickDate.GetValueOrDefault(k * 2) is { freeCount: > 0 } draw
        && draw.cooldownTime <= (long)GetBetweenTime(draw.prevTime).TotalSeconds;

    public bool IsLotteryTicketDebrisEnough() =>
        Items.GetEquipmentForgingInfo((int)ItemId.E_NIUDAN_QUAN)?.m_matItemList is [var shards, ..]
        && Items.GetPbItemInfo(TicketShardId)?.itemCount >= shards.m_amount;

    /// <summary>The crystals in the pack of a price; 0 when there is none.</summary>
    public int GetShopDiamond(int money) =>
        JxUISystem.Instance.m_ShopShowDate.Values.FirstOrDefault(pack =>
            pack.displayPage == CrystalMallPage && pack.costCount == money
        )
            is { } found
            ? Items.GetDropInfo(found.dropId)?.m_dropInfoList.FirstOrDefault()?.m_amount ?? 0
            : 0;

    [Unused]
    public bool GetVipGiftIsOver() => !m_MallVipGiftModel.Values.Any(gift => gift.lastBuyTimes > 0);

    public bool VipGiftIsGet() =>
        m_MallVipGiftModel.Values.Any(gift => gift.lastBuyTimes > 0 && Player.GetVipLv() >= gift.vipLvRequire);

    public int GetPbItemNum(int Item) =>
        (ItemId)Item switch
        {
            ItemId.E_CRYSTAL => Player.GetCrystal(),
            ItemId.E_GOLD => Player.GetGold(),
            ItemId.E_CITY_ORE => Player.GetCityOre(),
            _ => Items.GetPbItemInfo(Item)?.itemCount ?? 0,
        };

    /// <summary>The shard that stands in for that of any characteristic.</summary>
    public int GetUniversalId() =>
        JxItemDataMgr.GetLocalItemByType(ItemType.E_CHARACTERISTIC_PIECE).FirstOrDefault()?.m_id ?? 0;

    public int GetUniversalNum() => GetPbItemNum(GetUniversalId());

    public List<Card> GetTrainingCards() => m_TrainingCards;

    public bool CardIsTraining(long id) => m_TrainingCards.Exists(card => card.id == id);

    public void StoreGroups(List<Group> groups)
    {
        groups.ForEach(group => m_FettersData[group.groupId] = group);
        m_FettersCard =
        [
            .. m_FettersData
                .Values.SelectMany(group => FormationText.Members(group.info))
                .Select(Creatures.GetPbCard)
                .OfType<Card>(),
        ];
    }

    public bool GetPetIsFetters(long Id) => m_FettersCard.Exists(card => card.id == Id);

    [Unused]
    public bool GetPetIsGet(int cardId) => Creatures.GetPbCardByPetId(cardId) != null;

    /// <summary>The name of a species in the colour of its rarity.</summary>
    [Unused]
    public string GetPetNameColor(int petId)
    {
        var species = Creatures.GetLocalCharacter(petId);
        var color = (PetRare?)species?.m_rare switch
        {
            PetRare.NORMAL => "03FF03FF",
            PetRare.SPECIAL => "00A5FFFF",
            PetRare.EPIC => "B733F4FF",
            PetRare.LEGEND => "FF8401FF",
            PetRare.SUPREMACY => "E22803FF",
            _ => null,
        };
        return color == null ? species?.m_name ?? "" : $"[{color}]{species?.m_name}[-]";
    }

    public static bool IsRareEnoughToShow(Card card) =>
        JxCharacterDataMgr.SpeciesOf(card)?.m_rare > (int)PetRare.SPECIAL;

    /// <summary>Shows an owned creature in the chat, if it is rare enough.</summary>
    public void ShowElf(long petId)
    {
        const int Sharing = (int)GameSystem.CreatureSharing;
        if (
            Allow(petId != 0, "ACTIVITY_TITLE_333")
            && Allow(GetActivityOpenLv(Sharing), "ACTIVITY_TITLE_336", GetActivityOpenLvs(Sharing))
            && Allow(Creatures.GetPbCard(petId) is { } card && IsRareEnoughToShow(card), "ACTIVITY_TITLE_334")
        )
        {
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_LAST_CHAT_MSG_5007,
                new ItemExhibitionCS { itemType = ExhibitedCreature, petId = petId }
            );
            m_bShowPetItem = true;
        }
    }

    /// <summary>Opens the showcase for anybody's creature.</summary>
    /// <param name="strName">Its owner; none for the player.</param>
    public void ShowElf(Card card, string? strName)
    {
        if (JxExternalResDownloadDataMgr.SharedInstance.CheckIfNeedDownload())
            return;
        m_ShowCard = card;
        m_ShowName = string.IsNullOrEmpty(strName) ? Player.GetName() : strName;
        JxPetShow.Create(card, PetPanelType.PetShowPanel, false, false);
    }

    public string GetArenaName(bool isNext)
    {
        var ladder = JxPersonalityDataMgr.SharedInstance;
        var level = Math.Max(ladder.m_PvpData?.MMyPvpLevel ?? 0, 1);
        return ladder
            .Data.m_localArenaLevelInfoList.ElementAtOrDefault(isNext && level != TopArenaLevel ? level : level - 1)
            ?.m_arenaLevelName
            ?? "";
    }

    /// <param name="nowTime">Milliseconds since 1970.</param>
    public static DateTime ToDateTime(long nowTime) => JxServerTime.ToDateTime(nowTime);

    /// <summary>How long ago a moment was by the server's clock.</summary>
    public TimeSpan GetBetweenTime(long time) => JxServerTime.getInstance().GetServerDateTime() - ToDateTime(time);

    /// <param name="time">Seconds.</param>
    [Unused]
    public int GetDays(long time) => (int)(time / TimeSpan.SecondsPerDay);

    /// <summary>Seconds as hours, minutes and seconds.</summary>
    public string GetTimeForCome(long time) => $"{time / 3600:00}:{time / 60 % 60:00}:{time % 60:00}";

    /// <summary>The factor of the power that dispatch missions ask of a player of this level.</summary>
    public float GetSendData() => m_JxSendInfo.CoefficientAt(Player.GetLv());

    /// <summary>The number of free refreshes of the dispatch missions.</summary>
    public int GetSendTimesMax() =>
        JxVipLocalDataMgr.GetInstance().m_vipTimeToPriceList.Count(row => row.m_sendResetPrice == 0);

    public int GetSendTimesPrice(int times) =>
        JxVipLocalDataMgr.GetInstance().m_vipTimeToPriceList.Find(row => row.m_actionTimes == times)?.m_sendResetPrice
        ?? 0;

    /// <summary>The dispatch skills of a creature, in a list that the next call refills.</summary>
    public List<int> GetSendSkillList(JxLocalCharacterInfo? info, Card? card)
    {
        m_sendSkillList.Clear();
        if (info != null && card != null)
            m_sendSkillList.AddRange(m_JxSendInfo.SkillsOf(card, info));
        return m_sendSkillList;
    }

    /// <summary>Passes a condition on, and tells the player why not when it fails.</summary>
    private static bool Allow(bool condition, string refusalKey, params object[] values)
    {
        if (!condition)
            JxPopupWindow.ShowPopupWindow(Localization.Format(refusalKey, values));
        return condition;
    }

    /// <remarks>Asked in every frame, so it leaves no garbage.</remarks>
    private SystemActiveXml? SystemRow(int id)
    {
        foreach (var row in m_SystemActiveXml.Values)
            if (row.XnlDate_3 == id)
                return row;
        return null;
    }

    private JxGuildData? GuildGrade(int grade) => m_ElfCenterInfo.m_Guildist.FindLast(row => row.m_guildGrade == grade);

    /// <summary>A realm's name up to its first hyphen; null for one that is not on the list.</summary>
    public string? ShortRealmName(int serverId) =>
        m_ServerItem.Find(server => server.srvId == serverId)?.srvName?.Split('-')[0];
}
