/*
 * Plays the timed shows that hide the change into battle. The four starters that take a callback
 * store it and hand a timeline to Play, which ends the running show, resets the screen parts and
 * starts the new routine. The grass and blinds shows call back while they still cover the screen,
 * the trainer introduction waits for a click, and the versus flash passes its callback on to the
 * blinds. The grass callback has a field of its own, so a grass show leaves the other one
 * untouched.
 */
namespace Fernreach.Client.Battle.Staging;

/// <summary>The shows that cover the way into a battle. Each calls back at the moment when the battle may start.</summary>
public class JxTriggerRbScreenCombatShow : Component
{
    /// <summary>
    /// Given to the lock window by the timelines. The longest waits under one lock are 3 + 1 + 1.6
    /// = 5.6 seconds, in IntroduceTrainer, which then hides the window itself.
    /// </summary>
    private const float LongestLock = 10;

    [Bound]
    public SceneObject m_GrassCaution = null!;

    [Bound]
    public SceneObject m_ElseEffPanel = null!;

    [Bound]
    public SceneObject m_GrassCautionEffTrans = null!;

    [Bound]
    public SceneObject m_ModelPanel = null!;

    [Bound]
    public SceneObject m_BlindsPanel = null!;

    [Bound]
    public SceneObject effTrans = null!;

    [Bound]
    public SceneObject blindseffTrans = null!;

    [Bound]
    public SceneObject blindsGray = null!;

    [Bound]
    public SceneObject infoShowTrans = null!;

    [Bound]
    public SceneObject m_npcBattleTipsObj = null!;

    [Bound]
    public SceneObject m_CloseNpcEffectbg = null!;

    [Bound]
    public Label m_npcTipsLbl = null!;
    /// <summary>
    /// May be null: OnCreate does not fill it, and each use here skips it in that case.
    /// </summary>
    public SceneObject? m_NpcEff1;
    private SceneObject m_NpcEff2 = null!,
        m_blindsEff = null!,
        m_GrassCautionEff1 = null!,
        m_GrassCautionEff2 = null!;
    private SceneObject? m_npcBattleSelfModel,
        m_npcBattleNpcMdel;
    private CombatFightShowInfo m_SelfRule = null!,
        m_SideRule = null!;
    private Callback? m_callBack,
        m_GrassCallBack;

    /// <summary>
    /// Empty when there is no current instance, so callers must cope with no entries. Entry 0 is
    /// treated as the player's side and entry 1 as the opponent's.
    /// </summary>
    private static List<JxInstanceItem.EntityMode> Sides =>
        JxBattleDataMgr.SharedInstance.m_currInstanceInfo?.v_EntityModeList ?? [];

    public static JxTriggerRbScreenCombatShow Create()
    {
        // The prefab is looked up by the class name, so renaming the class asks for a different
        // prefab.
        var show = ResourceMgr.CreateUiPrefab<JxTriggerRbScreenCombatShow>(nameof(JxTriggerRbScreenCombatShow));
        show.Object.Position = new(333, 444, 555);
        show.SetActive(false);
        return show;
    }

    public void GrassCautionEff(Callback? callBack)
    {
        m_GrassCallBack = callBack;
        Play(Rustle(), m_GrassCaution, m_GrassCautionEff1);
    }

    public void ShowNpcEffect(Callback? callBack)
    {
        m_callBack = callBack;
        Play(IntroduceTrainer(), m_ElseEffPanel, m_ModelPanel, m_NpcEff1, m_NpcEff2);
    }

    public void BlindsShow(Callback? callBack)
    {
        m_callBack = callBack;
        Play(DrawBlinds(), m_ElseEffPanel, m_BlindsPanel, m_blindsEff);
    }

    /// <summary>The versus flash.</summary>
    public void Show(Callback? callBack)
    {
        m_callBack = callBack;
        Play(FaceOff(), m_ElseEffPanel, m_ModelPanel, m_NpcEff2, blindsGray);
    }

    [Unused]
    public void BgGray() => Play(Blink(), m_GrassCaution, m_ElseEffPanel, blindsGray);

    /// <summary>The battle has closed, which can happen before it has begun: there is nothing left to call back.</summary>
    public void Cancel()
    {
        // Without this check a cancel after the show has ended would broadcast again, and could
        // hide a lock window put up by another screen.
        if (!Object.IsActive)
            return;
        Finish();
        Messenger.Broadcast(JxMacro.GrassCaution, false);
    }

    public void HandleNpcBattleTipsClick(SceneObject go)
    {
        // Hidden before the call, because a callback that starts another show activates this
        // object again, and hiding it afterwards would blank that show.
        Object.SetActive(false);
        m_callBack?.Invoke();
    }

    public void DestroyModels()
    {
        // Reached from Play and again from OnDisable, so the fields are cleared to keep a second
        // pass away from destroyed models.
        JxUtils.DestroyGo(m_npcBattleSelfModel);
        JxUtils.DestroyGo(m_npcBattleNpcMdel);
        m_npcBattleSelfModel = m_npcBattleNpcMdel = null;
    }

    protected override void OnCreate()
    {
        m_NpcEff2 = JxUtils.CreateGameObject("Effects/UI/110002_1", effTrans)!;
        m_blindsEff = JxUtils.CreateGameObject("Effects/Common/1100008", blindseffTrans)!;
        m_GrassCautionEff1 = JxUtils.CreateGameObject("Effects/Common/110001_1", m_GrassCautionEffTrans)!;
        m_GrassCautionEff2 = JxUtils.CreateGameObject("Effects/Common/110001_2", m_GrassCautionEffTrans)!;
        (m_SelfRule, m_SideRule) = (new(infoShowTrans.Child("Left")), new(infoShowTrans.Child("Right")));
        JxAppManager.SetCameraViewportRect(Object, true);
        m_CloseNpcEffectbg.OnClick(HandleNpcBattleTipsClick);
        // The battle may start while a show is still running, so the object has to outlive a
        // change of scene.
        Object.KeepAcrossScenes();
    }

    protected override void OnDisable() => DestroyModels();

    /// <summary>Ends the running show and starts another with only the given parts on screen.</summary>
    private void Play(IEnumerator timeline, params SceneObject?[] shown)
    {
        // The old timeline must stop first, or its later steps would switch parts of the new show
        // and hide the object early.
        StopAllRoutines();
        DestroyModels();
        // Every part that any show turns on belongs in this list; one left out would stay visible
        // in the next show.
        SceneObject?[] parts =
        [
            m_GrassCaution,
            m_ElseEffPanel,
            m_ModelPanel,
            m_BlindsPanel,
            blindsGray,
            infoShowTrans,
            m_npcBattleTipsObj,
            m_CloseNpcEffectbg,
            m_NpcEff1,
            m_NpcEff2,
            m_blindsEff,
            m_GrassCautionEff1,
            m_GrassCautionEff2,
        ];
        foreach (var part in parts)
            part?.SetActive(false);
        foreach (var part in shown)
            part?.SetActive(true);
        Object.SetActive(true);
        // Calling an iterator method runs none of its body, so the timeline's first step happens
        // only here, after the parts are set.
        StartRoutine(timeline);
    }

    private void Finish()
    {
        JxLockScreenWindow.Hide();
        Object.SetActive(false);
    }

    private IEnumerator Rustle()
    {
        JxLockScreenWindow.Create(LongestLock);
        yield return Wait.Seconds(1);
        // The battle opens at 1 second, while the first effect still plays. The second effect
        // takes over at 2 seconds and the show ends at 2.5.
        Messenger.Broadcast(JxMacro.Open_CombatScence);
        m_GrassCallBack?.Invoke();
        yield return Wait.Seconds(1);
        m_GrassCautionEff1.SetActive(false);
        m_GrassCautionEff2.SetActive(true);
        yield return Wait.Seconds(0.5f);
        Finish();
        Messenger.Broadcast(JxMacro.GrassCaution, false);
    }

    private IEnumerator IntroduceTrainer()
    {
        JxLockScreenWindow.Create(LongestLock);
        yield return Wait.Seconds(3);
        m_NpcEff1?.SetActive(false);
        m_npcTipsLbl.Text = JxLocalization.Get("BATTLE_TAP_TO_BEGIN");
        // With fewer than two sides the models are skipped and the general tap text stays.
        if (Sides is [var player, var opponent, ..])
        {
            m_npcBattleSelfModel = FightShowInfo.Mount(player.v_EntityMode, m_NpcEff2.Child("ModelRoot/Root1"));
            m_npcBattleNpcMdel = FightShowInfo.Mount(opponent.v_EntityMode, m_NpcEff2.Child("ModelRoot/Root2"));
            yield return Wait.Seconds(1);
            JxUtils.PlayAnimation(m_npcBattleNpcMdel, "prelude", false);
            yield return Wait.Seconds(1.6f);
            // A positive cost is named in the text: 6 gives the energy line with 6. A cost of 0,
            // or no trainer record, gives the plain line.
            m_npcTipsLbl.Text = JxBattleDataMgr.Battle.m_npcInfo is { m_apCost: > 0 and var energy }
                ? Localization.Format("NPCBATTLE_FOR_ENERGY", opponent.v_Name, energy)
                : Localization.Format("NPCBATTLE_LOAD_SCENE_TIPS", opponent.v_Name);
        }
        // The click target appears only now, so the callback cannot fire before the introduction
        // is over.
        JxUtils.ActiveGameObjects([m_npcBattleTipsObj, m_CloseNpcEffectbg], true);
        JxLockScreenWindow.Hide();
    }

    private IEnumerator DrawBlinds()
    {
        JxWaitingWindow.HideWaitingWindow();
        JxLockScreenWindow.Create(LongestLock);
        // Called before the wait, so that the battle starts behind the blinds during their 1.4
        // seconds.
        m_callBack?.Invoke();
        yield return Wait.Seconds(1.4f);
        Finish();
    }

    private IEnumerator FaceOff()
    {
        JxWaitingWindow.HideWaitingWindow();
        (m_SelfRule.GetSelfObj().LocalPosition, m_SideRule.GetSelfObj().LocalPosition) = (
            new(-1135, 0, 0),
            new(1782, 0, 0)
        );
        JxLockScreenWindow.Create(LongestLock);
        yield return null;
        // Shown only after both cards have been moved to their starting places, from where they
        // slide in.
        infoShowTrans.SetActive(true);
        // Entry 0 fills the left card. Any later entry goes to the right one, so of three sides
        // the third is applied last.
        foreach (var (index, side) in Sides.Index())
            (index == 0 ? m_SelfRule : m_SideRule).SetRuleInfo(side, index == 0);
        yield return null;
        m_NpcEff1?.SetActive(!JxAppManager.IsApCheck());
        m_SelfRule.GetSelfObj().TweenPosition(new(-3, 0, 0), 0.5f);
        m_SideRule.GetSelfObj().TweenPosition(new(540.9f, 0, 0), 0.5f);
        yield return Wait.Seconds(0.5f);
        JxUtils.PlayAnimation(m_SelfRule.GetTempAvatar(), "provoke", false);
        JxUtils.PlayAnimation(m_SideRule.GetTempAvatar(), "provoke", false);
        yield return Wait.Seconds(1.5f);
        // BlindsShow overwrites the stored callback, so it is passed along for DrawBlinds to
        // invoke. Its Play call also stops this routine, so no further wait can follow here.
        BlindsShow(m_callBack);
        JxLockScreenWindow.Hide();
    }

    private IEnumerator Blink()
    {
        // One frame only. No lock was taken, so Finish is not needed.
        yield return null;
        Object.SetActive(false);
    }
}
