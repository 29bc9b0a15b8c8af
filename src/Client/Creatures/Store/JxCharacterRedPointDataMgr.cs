using static Fernreach.Client.Creatures.Store.JxCharacterDataMgr;

namespace Fernreach.Client.Creatures.Store;

/// <summary>The rules by which a creature shows a red dot. Quality, awakening and stars never do.</summary>
public class JxCharacterRedPointDataMgr : Singleton<JxCharacterRedPointDataMgr>
{
    private static JxCharacterDataMgr Store => SharedInstance;
    private static JxTeamsData Teams => JxTeamsData.SharedInstance;

    /// <summary>Whether a member of the adventure team shows a dot.</summary>
    public bool CheckSpriteBtnRedPoint() => Teams.GetPveTeamInfo().GetCachedCards().Exists(CheckChooseCardItemRedPoint);

    public bool CheckChooseCardItemRedPoint(Card card) => CheckCanEvolution(card) || Store.CheckMegaEvoRedPoint(card);

    public bool CheckCanEvolution(Card card) =>
        !Store.IsNormalEvoTop(card.cardId)
        && Store.GetEvolutionExpendItemList(card.cardId) is { } costs
        && costs.TrueForAll(cost => Holds(cost.m_itemId, cost.m_itemAmount))
        && card.level >= Store.GetEvolutionNeedLv(card.cardId);

    /// <summary>Whether the next reset of the individual values can be paid for.</summary>
    public bool CheckSelfValueRedPoint(Card card) =>
        Store.GetResetItemList(card.individualAbilityResetTimes + 1) is { Count: > 0 } costs
        && costs.TrueForAll(cost => Holds(cost.m_itemId, Math.Max(cost.m_itemAmount, 1)));

    public bool CheckUpgradeQualityRedPoint(Card card) => false;

    public bool CheckAwakenRedPoint(Card card) => false;

    public bool CheckUpgradeStarRedPoint(Card card) => false;

    [Unused]
    public bool HaveEnoughItem(JxLocalCharacterAwakeCondition condition) =>
        condition.m_expendItemList.TrueForAll(cost => cost.m_itemId == 0 || Holds(cost.m_itemId, cost.m_itemAmount));

    /// <summary>Whether there is material for an awakening: a spare creature of the species, or enough of its shards.</summary>
    [Unused]
    public bool CanSynthesis(Card matchCard, JxLocalCharacterAwakeCondition condition)
    {
        var spare =
            JxCharacterWindow.GetInstance() == null
                ? KinOf(matchCard).Except(Teams.GetPveTeamInfo().GetCachedCards())
                : [];
        return spare.Any(card =>
                !card.locked && card.awakenLevel <= matchCard.awakenLevel && card.star >= condition.m_consumePetStars
            )
            || (SpeciesOf(matchCard) is { } species && Holds(species.m_synthesisPropId, species.m_synthesisPropNumber));
    }

    /// <summary>The creatures that may serve as material for a creature's awakening.</summary>
    [Unused]
    public List<Card> GetExpendAwakeCard(Card card) =>
        KinOf(card)
            .FindAll(kin =>
                !Store.IsPetTraining(kin) && !Store.IsPetPveFormationing(kin) && !Store.IsPetPvpFormationing(kin)
            );

    [Unused]
    public bool IsMaxStar(Card? card) => card is { star: CST_MAX_STAR_LV, starNode: CST_MAX_STAR_NODE };

    private static List<Card> KinOf(Card card) =>
        Store.GetPbCardList(card.cardId).FindAll(other => other.id != card.id);
}
