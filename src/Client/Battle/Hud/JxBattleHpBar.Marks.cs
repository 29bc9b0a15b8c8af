/*
 * Keeps the marks around one HP bar in step with battle messages, which SetUpMarks subscribes to.
 * Balls are made once by Init and then only greyed or restored. Status badges live in
 * m_debuffItemList, where AddDebuffItem and RemoveDebuffItem keep list and grid together. One
 * further badge in the same grid shows the changed stat stages in turn, driven by the routine
 * CheckAndUpdateAbilityLv. Handicap icons are rebuilt as a whole whenever they are updated.
 */
namespace Fernreach.Client.Battle.Hud;

// What hangs around the bar: the team's balls, statuses, stat stages and a trainer's handicaps.
public partial class JxBattleHpBar
{
    private const int MaxStatusItems = 4;
    private const float StageSeconds = 3;

    /// <summary>
    /// The order here is the order in which the stages take turns. Each name is a localization key.
    /// </summary>
    private static readonly (string Name, Func<JxCharacterEntity, int> Read)[] Stages =
    [
        ("PERSON_7", unit => unit.AccuracyLevelValue),
        ("PERSON_9", unit => unit.EvasionLevelValue),
        ("PERSON_2", unit => unit.AttackLevel),
        ("PERSON_3", unit => unit.DefenseLevel),
        ("PERSON_4", unit => unit.SpecAttackLevel),
        ("PERSON_5", unit => unit.SpecDefenseLevel),
        ("PERSON_8", unit => unit.VitalLevel),
        ("PERSON_6", unit => unit.SpeedLevel),
    ];

    [Bound]
    public SceneObject m_ballSprite = null!;

    [Bound]
    public SceneObject m_debuffSetPrefab = null!;

    [Bound]
    public SceneObject m_balanceItem = null!;

    [Bound]
    public Grid m_ballGridCS = null!;

    [Bound]
    public Grid m_debuffGridCS = null!;

    [Bound]
    public Grid m_balanceItemNode = null!;

    [Bound]
    public Label m_debuffLabel = null!;

    [Bound]
    public Sprite m_debuffSprite = null!;
    private readonly List<BallItem> m_ballItemList = [];

    /// <summary>Oldest first.</summary>
    private readonly List<DebuffItem> m_debuffItemList = [];
    /// <summary>
    /// Only numbers the badges' object names. It does not fall when a badge goes, so it is no count
    /// of those on show.
    /// </summary>
    private int debuffCount = 1;
    private Label m_abilityLvLabel = null!;
    /// <summary>
    /// Index into Stages of the one shown last; the next search starts behind it.
    /// </summary>
    private int m_currAbilityShowIndex;

    private sealed record BallItem(JxBattleWavesPool m_wavePool, Sprite m_ballSprite);

    private sealed record DebuffItem(SceneObject m_goItem, BuffType m_buffType)
    {
        public bool IsMajor => JxCharacterBuffer.IsExceptionBuffer(m_buffType);
    }

    private bool ShowsHandicaps =>
        JxBattleDataMgr.CurrType == JxInstanceType.E_TYPE_NPC && m_campType == CampType.E_ENEMY;

    private void SetUpMarks()
    {
        Listen<List<JxBattleWavesPool>, int>(JxMacro.CST_BATTLE_INIT_RB_LIST, Init);
        Listen<JxCharacterEntity>(JxMacro.CST_I_AM_DEAD, CharacterDead);
        Listen<JxCharacterEntity>(JxMacro.BATTLE_USE_ITEM_SUCC, UpdateBallStatus);
        Listen<JxCharacterEntity, BuffType>(JxMacro.CST_BATTLE_UPDATE_SPE_EXC_DEBUFF, UpdateDebuffText);
        Listen<JxCharacterEntity, BuffType>(JxMacro.CST_BATTLE_CLEAR_SPE_EXC_DEBUFF, ClearDebuffText);
        Listen<JxCharacterEntity>(JxMacro.BATTLE_NPC_CHANGE_CHARACTER, UpdateChangeBlanceBuff);
        // The stage badge is a copy of the status prefab but stays out of m_debuffItemList, so it
        // neither counts towards MaxStatusItems nor goes when the statuses are rebuilt.
        var stageItem = m_debuffSetPrefab.CopyUnder(m_debuffGridCS.Object, "buffItem_999999");
        m_abilityLvLabel = stageItem.GetInChildren<Label>(true)!;
        stageItem.SetActive(false);
    }

    private void Init(List<JxBattleWavesPool> wavePoolList, int pBattleIndex)
    {
        if (pBattleIndex != m_posIndex)
            return;
        // A pool without creatures gets no ball.
        foreach (var pool in wavePoolList.Where(pool => pool.m_characterList.Count > 0))
        {
            var ball = m_ballSprite.CopyUnder(m_ballGridCS.Object).Require<Sprite>();
            if (JxAppManager.IsApCheck())
                ball.SpriteName = "star";
            m_ballItemList.Add(new(pool, ball));
        }
        m_ballGridCS.ArrangeLater();
    }

    private void CharacterDead(JxCharacterEntity entity) =>
        m_ballItemList.Find(ball => ball.m_wavePool.Lead == entity)?.m_ballSprite.Grey = true;

    /// <summary>
    /// Goes over the whole team whichever creature the item was used on, so a revived one gets its
    /// colour back. CharacterDead only ever greys.
    /// </summary>
    private void UpdateBallStatus(JxCharacterEntity entity) =>
        m_ballItemList.ForEach(ball => ball.m_ballSprite.Grey = ball.m_wavePool.Lead.IsDead());

    private void CheckAndUpdateDebuffText()
    {
        if (m_owner is null)
            return;
        // Works on a copy, because RemoveDebuffItem changes the list during the loop.
        m_debuffItemList.ToList().ForEach(RemoveDebuffItem);
        foreach (var status in HudParts.BadgedStatuses(m_owner))
            AddDebuffItem(status);
    }

    private void AddDebuffItem(BuffType buffType)
    {
        if (m_debuffItemList.Exists(item => item.m_buffType == buffType))
            return;
        // The oldest badge that is not major makes room. With a major status and A, B, C on show,
        // adding D removes A and leaves the major one, B, C, D.
        if (m_debuffItemList.Count >= MaxStatusItems)
            RemoveDebuffItem(m_debuffItemList.Find(item => !item.IsMajor));
        m_debuffItemList.Add(
            new(
                HudParts.AddStatusBadge(m_debuffSetPrefab, m_debuffGridCS, buffType, $"buffItem_{debuffCount++}"),
                buffType
            )
        );
    }

    private void RemoveDebuffItem(DebuffItem? item)
    {
        if (item is null)
            return;
        m_debuffItemList.Remove(item);
        item.m_goItem.Destroy();
        m_debuffGridCS.Arrange();
    }

    private void UpdateDebuffText(JxCharacterEntity entity, BuffType buffType)
    {
        if (entity != m_owner)
            return;
        // The main label shows a lesser status only while the creature has no major one.
        bool isMajor = JxCharacterBuffer.IsExceptionBuffer(buffType);
        if (isMajor || !entity.HasMajorStatus)
            HudParts.ShowStatus(m_debuffSprite, m_debuffLabel, buffType);
        // Removed before the new one is added, so that a major status replaces the former one
        // instead of pushing out a lesser badge.
        if (isMajor)
            RemoveDebuffItem(m_debuffItemList.Find(item => item.IsMajor));
        AddDebuffItem(buffType);
    }

    private void ClearDebuffText(JxCharacterEntity entity, BuffType buffType)
    {
        if (entity == m_owner)
            RemoveDebuffItem(m_debuffItemList.Find(item => item.m_buffType == buffType));
    }

    /// <summary>There is room for one stat stage, so those that have changed take turns.</summary>
    private IEnumerator CheckAndUpdateAbilityLv()
    {
        while (m_owner is { } unit)
        {
            // Looks through all eight stages, starting behind the last one shown and ending with
            // it. After index 2 the order is 3, 4, 5, 6, 7, 0, 1, 2, so a single changed stage is
            // found again each time. The default of -1 means that none has changed, as 0 is a
            // valid index.
            int next = Enumerable
                .Range(m_currAbilityShowIndex + 1, Stages.Length)
                .Select(index => index % Stages.Length)
                .FirstOrDefault(index => Stages[index].Read(unit) != 0, -1);
            m_abilityLvLabel.Object.Parent!.SetActive(next >= 0);
            if (next >= 0)
            {
                m_currAbilityShowIndex = next;
                int stage = Stages[next].Read(unit);
                // The sign is written apart from the number, hence Abs: a stage of -2 gives a red
                // -2, a stage of 1 a green +1. Zero has been ruled out by the search.
                m_abilityLvLabel.Text =
                    $"{JxLocalization.Get(Stages[next].Name)}{(stage < 1 ? "[ff0000]-" : "[00ff00]+")}{Math.Abs(stage)}[-]";
            }
            m_debuffGridCS.Arrange();
            yield return Wait.Seconds(StageSeconds);
        }
    }

    /// <summary>
    /// A switch on the player's side can change whether the level cap applies, so the enemy's icons
    /// are worked out again for the newcomer.
    /// </summary>
    private void UpdateChangeBlanceBuff(JxCharacterEntity changed)
    {
        if (changed.m_eCamp == CampType.E_PLAYER)
            UpdateBalanceBuffItem(m_owner, changed);
    }

    private void UpdateBalanceBuffItem(JxCharacterEntity? entity, JxCharacterEntity? changed)
    {
        // The ids are copied into a new list because UpdateLoadBalanceItem may add LevelCap to it,
        // which must not end up in the enemy's own data.
        if (ShowsHandicaps && entity?.m_localEnemyInfo is { } enemy)
            UpdateLoadBalanceItem([.. enemy.m_immuneDebuffIdList], changed);
    }

    private void UpdateLoadBalanceItem(List<int> ids, JxCharacterEntity? changed)
    {
        m_balanceItemNode.Object.DestroyChildren();
        // The card comes from the creature just switched in, else from the first one on the
        // player's side, else from the first card of the team.
        var card = (changed ?? Store.GetCharacterListByCamp(CampType.E_PLAYER).FirstOrDefault())?.m_cardInfo
            ?? JxTeamsData.SharedInstance.GetPveTeamCardList().FirstOrDefault();
        int cap = Store.GetCurrNpcInfo()?.m_maxLv ?? 0;
        // A cap of 0 means none. With a cap of 30, a card of level 42 is capped and one of level
        // 30 is not. If the card is not found, its level is null and the comparison gives false.
        bool isCapped =
            cap >= 1 && card is not null && cap < JxCharacterDataMgr.SharedInstance.GetPbCard(card.id)?.level;
        if (isCapped)
            ids.Add(JxBattleBalanceBuffItem.LevelCap);
        // When the cap applies, its value goes to every icon, not just to the one for LevelCap.
        foreach (int id in ids)
            m_balanceItem
                .CopyUnder(m_balanceItemNode.Object)
                .Require<JxBattleBalanceBuffItem>()
                .Show(id, isCapped ? cap : 0);
        m_balanceItemNode.Arrange();
    }
}
