/*
 * Runs the race that decides who acts next. OnCreate builds a fixed pool of portraits,
 * InitAtbItemList hands them to units, and DoBattleStart starts the routine that moves them frame
 * by frame. m_globalState is the gate: a frame moves the portraits only if it begins with E_IDLE,
 * a living unit at the goal sets E_PAUSE, and DoSkillActionFin opens the gate again after the
 * action. Once the enemies' wave is dead the gate is left alone, and the next start of the routine
 * opens it.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>The turn order of an active-time battle: portraits race along a bar, and the first at the goal acts.</summary>
public class JxAtbBattleUICtrl : BattleListener
{
    public const float CST_GOAL_POS_X = 576;
    public const int CST_MAX_PORTRAIT_ITEMS_PER_SIDE = 6;

    public enum AtbItemState
    {
        E_HIDE,
        E_IDLE,
        E_MOVING,
        E_PAUSE,
        E_FINISHING,
        E_FINISHED,
        MAX,
    }

    [Bound]
    public SceneObject m_heroPortraitPanelTrans = null!;

    [Bound]
    public SceneObject m_enemyPortraitPanelTrans = null!;

    [Bound]
    public SceneObject m_atbPortraitItemPref = null!;
    private List<JxAtbBattlePortraitItem> m_allPortraitItemList = [];
    private AtbItemState m_globalState = AtbItemState.E_IDLE;

    [Unused]
    public void SetGlobalState(AtbItemState state) => m_globalState = state;

    /// <summary>
    /// Also true when no portrait holds a unit of that camp, since Die clears the owner.
    /// </summary>
    public bool IsCurrWaveDead(CampType campType) =>
        !m_allPortraitItemList.Exists(item => item.m_owner is { } unit && unit.m_eCamp == campType && !unit.IsDead());

    public JxAtbBattlePortraitItem? GetPortraitItemByEntity(JxCharacterEntity entity) =>
        m_allPortraitItemList.Find(item => item.m_owner == entity);

    public void InitAtbItemList(List<JxCharacterEntity>? entityList)
    {
        if (entityList is not { Count: > 0 })
            return;
        // Empties the whole pool first, so portraits beyond the new units stay hidden and
        // ownerless. Zip stops at the shorter list: four units fill four of the twelve portraits,
        // and a thirteenth unit would get none.
        m_allPortraitItemList.ForEach(item => item.Die());
        foreach (var (item, unit) in m_allPortraitItemList.Zip(entityList))
        {
            item.Object.AttachTo(
                unit.m_eCamp == CampType.E_PLAYER ? m_heroPortraitPanelTrans : m_enemyPortraitPanelTrans
            );
            item.SetActive(true);
            item.SetInfo(unit);
        }
        // Faster units are moved first within a frame; portraits without an owner compare as null
        // and go last.
        m_allPortraitItemList = [.. m_allPortraitItemList.OrderByDescending(item => item.m_owner?.GetSpeed())];
    }

    protected override void OnCreate()
    {
        for (int count = 0; count < 2 * CST_MAX_PORTRAIT_ITEMS_PER_SIDE; count++)
            m_allPortraitItemList.Add(
                m_atbPortraitItemPref.Instantiate(m_heroPortraitPanelTrans).Add<JxAtbBattlePortraitItem>()
            );
        Listen<List<JxCharacterEntity>?>(JxMacro.E_ATB_INIT_PORTRAIT_ITEM_LIST, InitAtbItemList);
        Listen(JxMacro.E_ATB_BATTLE_START, DoBattleStart);
        Listen<JxCharacterEntity>(JxMacro.E_ATB_SKILL_ACTION_FIN, DoSkillActionFin);
        Listen<JxCharacterEntity>(JxMacro.CST_I_AM_DEAD, SomeoneIsDead);
    }

    private void DoBattleStart()
    {
        // Without the stop, a second start would leave two routines moving the portraits twice a
        // frame.
        StopRoutine(DoAtbRunning);
        StartRoutine(DoAtbRunning);
    }

    private void SomeoneIsDead(JxCharacterEntity entity) => GetPortraitItemByEntity(entity)?.Die();

    private void DoSkillActionFin(JxCharacterEntity actionEntity)
    {
        GetPortraitItemByEntity(actionEntity)?.Reset();
        if (IsCurrWaveDead(CampType.E_PLAYER))
            return;
        if (!IsCurrWaveDead(CampType.E_ENEMY))
        {
            m_globalState = AtbItemState.E_IDLE;
            return;
        }
        // Marked before the search, so that the search meets the beaten pool as E_ALL_DEAD.
        Store.GetCurrWavePoolByCamp(CampType.E_ENEMY)?.m_state = JxBattleWavesPool.State.E_ALL_DEAD;
        if (Store.FindUsableWavePool(Store.GetWavesPoolListByCamp(CampType.E_ENEMY)) is not null)
            Messenger.Broadcast(JxMacro.E_ATB_SHOW_NEXT_WAVE);
    }

    private IEnumerator DoAtbRunning()
    {
        m_globalState = AtbItemState.E_IDLE;
        m_allPortraitItemList.ForEach(item =>
            item.m_state = item.Object.IsActive ? AtbItemState.E_IDLE : AtbItemState.E_HIDE
        );
        while (true)
        {
            // The list is built before anyone moves, so a pause set inside the loop takes effect
            // with the next frame.
            foreach (
                var item in m_allPortraitItemList.FindAll(item =>
                    item.Object.IsActive && m_globalState == AtbItemState.E_IDLE
                )
            )
            {
                item.Running(Clock.UnscaledDelta);
                if (item.m_state == AtbItemState.E_FINISHING && item.m_owner?.IsDead() == false)
                    m_globalState = AtbItemState.E_PAUSE;
            }
            yield return null;
        }
    }

    /// <summary>One runner of the race.</summary>
    public class JxAtbBattlePortraitItem : Component
    {
        public JxCharacterEntity? m_owner;
        public float m_moveSpeed = 200;
        public AtbItemState m_state;

        /// <summary>
        /// The speed is drawn at random, not taken from the unit: at 200, the 576 to the goal take
        /// 2.88 seconds.
        /// </summary>
        public void SetInfo(JxCharacterEntity owner)
        {
            (m_owner, m_moveSpeed) = (owner, Rng.Range(150, 250));
            HudParts.ShowPortrait(Object.Child<Sprite>("Face/PortraitSprite"), owner.m_localCharacter.m_modelName);
        }

        public void Running(float deltaTime)
        {
            // A portrait in E_FINISHING is skipped until Reset, so it queues one attack per lap.
            if (m_owner is null || m_state is not (AtbItemState.E_IDLE or AtbItemState.E_MOVING))
                return;
            float x = Object.LocalPosition.X + m_moveSpeed * deltaTime;
            // From 574 at speed 200, a step of 0.02 seconds gives 578, which is past 576: the
            // portrait finishes and is held at 576.
            m_state = x > CST_GOAL_POS_X ? AtbItemState.E_FINISHING : AtbItemState.E_MOVING;
            Object.LocalPosition = new(Math.Min(x, CST_GOAL_POS_X), 0, 0);
            if (m_state != AtbItemState.E_FINISHING)
                return;
            m_owner.SelectSkillByAuto(null);
            Store.F_AddAttackQueueByEntity(m_owner);
        }

        public void Reset() => (Object.LocalPosition, m_state) = (Vector3.Zero, AtbItemState.E_IDLE);

        public void Die()
        {
            Reset();
            m_owner = null;
            Object.SetActive(false);
        }
    }
}
