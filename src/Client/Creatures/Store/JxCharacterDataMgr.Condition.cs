namespace Fernreach.Client.Creatures.Store;

public partial class JxCharacterDataMgr
{
    private static JxTeamsData Teams => JxTeamsData.SharedInstance;
    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    public bool IsPetPveFormationing(Card card) => Teams.IsInPveFormation(card.id);

    public bool IsPetChampionFormationing(Card card) => Teams.IsInChampionFormation(card.id);

    public bool IsPetPvpFormationing(Card card) => Teams.IsInRealPvpTeam(card.id);

    public bool IsPetFairPvpFormationing(Card card) => Teams.IsInFairPvpTeam(card.id);

    public bool IsPetStandardPvpTeamCardList(Card card) => Teams.IsInStandardPvpTeam(card.id);

    public bool IsPetRoadMuseumFormationing(Card card) => Teams.IsInRoadMuseumFormation(card.id);

    public bool IsPetTraining(Card card) => Hub.CardIsTraining(card.id);

    public bool IsPvpDefendFormationing(Card card) => Hub.GetFormationPVP().IsContain(card.id);

    public bool IsPetRoyalTeam(Card card) => Hub.F_GetRotayFormation().IsContain(card.id);

    /// <summary>Whether the creature is the guild's guardian.</summary>
    public bool IsUnionPet(Card card) => Hub.GetGuardianPet() == card.id;

    /// <summary>Reads the lock of the held record, not of the one given.</summary>
    [Unused]
    public bool IsPetLock(Card card) => GetPbCard(card.id)?.locked ?? false;

    /// <summary>Whether the creature is busy somewhere that it cannot simply be taken from.</summary>
    public bool IsFormationing(Card card) =>
        IsPetChampionFormationing(card)
        || IsPetTraining(card)
        || IsPetPvpFormationing(card)
        || IsUnionPet(card)
        || IsPvpDefendFormationing(card)
        || Hub.GetPetIsAnimat(card.id)
        || Hub.GetPetIsGulidWar(card.id)
        || IsPetRoadMuseumFormationing(card)
        || IsPetRoyalTeam(card);

    /// <summary>Whether the creature is busy anywhere, the adventure team included.</summary>
    public bool IsAllFormationing(Card? card)
    {
        if (card == null)
        {
            Log.Error("Nothing was given to ask whether it is busy.");
            return false;
        }
        return IsFormationing(card)
            || IsPetPveFormationing(card)
            || IsPetFairPvpFormationing(card)
            || IsPetStandardPvpTeamCardList(card)
            || Hub.IsInRoyalSD(card.id)
            || Hub.IsInTeamPve(card.id)
            || Hub.IsInTeamPvp(card.id);
    }

    [Unused]
    public bool IsConsumable(Card card) => !IsAllFormationing(card) && !card.locked;

    /// <summary>Whether the storage, which holds all but the adventure team, is full.</summary>
    public bool CheckComputerContentIsMax() =>
        m_pbCharacterList.Count(card => !IsPetPveFormationing(card))
        >= JxAppManager.v_Instance.GetMaxContent(UpperLimitType.Computer);

    /// <summary>Whether a new creature would find a place, on the adventure team or in the storage.</summary>
    public bool HasRoom =>
        JxTeamsData.SharedInstance.GetPveTeamCardList().Count < FormationText.Places || !CheckComputerContentIsMax();

    public static bool IsImprMat(Card? cardInfo) => cardInfo != null && IsImprMat(SpeciesOf(cardInfo));

    public static bool IsImprMat(JxLocalCharacterInfo? info) => info?.m_type == (int)AttrType.E_TYPE_IMPR_MAT;

    /// <summary>The creatures that may be traded and whose item's name holds the keyword.</summary>
    public List<Card> GetCardList(string? keyword) =>
        m_pbCharacterList.FindAll(card =>
            !card.locked
            && !Teams.IsInFormation(card.id)
            && JxItemDataMgr.SharedInstance.GetCardLocalItemInfo(card.cardId) is { m_isBinding: false } item
            && item.m_name.Contains(keyword ?? "", StringComparison.OrdinalIgnoreCase)
        );

    public static bool IsAllPbCharacterListStateMax() => SharedInstance.IsPveStateMax(SharedInstance.m_pbCharacterList);

    /// <summary>Whether there is an adventure team and none of it needs healing.</summary>
    [Unused]
    public bool IsPveStateMax() => Teams.GetPveTeamCardList() is { Count: > 0 } team && IsPveStateMax(team);

    public bool IsPveStateMax(List<Card> cardList) =>
        cardList.TrueForAll(card =>
            card.hp >= GetCharacterAbility(card).m_hp && card.buff.Count == 0 && IsSkillPPMax(card)
        );

    public bool IsSkillPPMax(Card card) =>
        SortSkill(card.skills) is [.., var last] moves
        && last.pp == FullPp(last)
        && moves.TrueForAll(move => move.pp >= FullPp(move));

    /// <summary>Applies a recovery that the server has confirmed to the held record.</summary>
    [Unused]
    public void SetPbCardRecover(Card card)
    {
        if (GetPbCard(card.id) is not { } held)
            return;
        held.hp = GetCharacterAbility(card).m_hp;
        held.buff.Clear();
        foreach (var move in SortSkill(held.skills))
            move.pp = FullPp(move) ?? move.pp;
    }

    [Unused]
    public int GetRemainPetRecoverTimes() =>
        JxVipLocalDataMgr.GetInstance().GetRbRecoveryTimes(JxPlayer.sharedInstance.GetVipLv())
        - JxCharacterRecoverData.GetInstance().m_useRecoverTimes;

    private static int? FullPp(Skill move) => JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(move.skillId)?.m_ppVal;
}
