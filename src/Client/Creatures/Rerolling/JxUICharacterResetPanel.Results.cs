namespace Fernreach.Client.Creatures.Rerolling;

public partial class JxUICharacterResetPanel
{
    /// <summary>The creature's new record follows the reply.</summary>
    private const float RecordDelay = 0.1f;
    private const float CopyDelay = 0.01f;
    private const float LongestLock = 3;
    private const float EffectSeconds = 0.8f;
    private const float SparkSeconds = 2;
    private const float SparkLead = 0.5f;
    private const float FlightSeconds = 0.4f;
    private const float FlightLife = 0.5f;

    /// <summary>How far above its start a flying effect rises, at least and at most, in half screens.</summary>
    private const float LowArc = 0.8f,
        HighArc = 1.5f;
    private const float HalfScreen = 360;

    /// <summary>Where effects play, and where flying ones land.</summary>
    [Bound]
    public SceneObject m_effFinish = null!;

    /// <summary>Where the spark that leads into the effect appears.</summary>
    [Bound]
    public SceneObject m_sparkNode = null!;

    private SceneObject? m_resetSuccEff;
    private Callback? m_finishCallBack;

    public void AddResetEff(Callback? finishCallBack)
    {
        m_finishCallBack = finishCallBack;
        AddRight();
    }

    public void AddRight()
    {
        PlayEff(m_resetSuccEff);
        m_finishCallBack?.Invoke();
    }

    public void AddLeftEff()
    {
        JxGOKillSelf.Create(
            JxEffectProperty.CreateUiEffect(m_sparkNode, "Effects/UI/RB_Eff_UIEff_RbUI_Individual04"),
            SparkSeconds
        );
        CallLater(AddRight, SparkLead);
    }

    /// <summary>Throws an effect onto the radar, in an arc that is never quite the same.</summary>
    public void EffFly(SceneObject effect)
    {
        var (from, to) = (effect.Position, m_effFinish.Position);
        var across = to.X - from.X;
        Vector3[] way =
        [
            from,
            from + new Vector3(Rng.Range(-0.2f, 1) * across, LowArc * HalfScreen, 0),
            from + new Vector3(Rng.Range(0.4f, 0.8f) * across, Rng.Range(LowArc, HighArc) * HalfScreen, 0),
            to,
        ];
        effect.TweenPath(way, FlightSeconds);
        JxGOKillSelf.Create(effect, FlightLife);
    }

    public void PlayEff(SceneObject? effect)
    {
        effect.OrNull()?.SetActive(true);
        CallLater(() => effect.OrNull()?.SetActive(false), EffectSeconds);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_CHARACTER_RESET_1410 when msg.Accept():
                CallLater(ResetSucc, RecordDelay);
                break;
            case ProtocolId.E_COPY_ABILITY_1426 when msg.Accept():
                CallLater(DelayCopyAbility, CopyDelay);
                break;
            case ProtocolId.E_RESTORE_ABILITY_1427 when msg.Accept():
                CallLater(DelayRestoreAbility, RecordDelay);
                break;
        }
    }

    private void ResetSucc()
    {
        JxLockScreenWindow.Create(LongestLock);
        AddResetEff(FinishRestSucc);
    }

    private void FinishRestSucc()
    {
        JxLockScreenWindow.Hide();
        // A slow double click would draw again before these have been read.
        _draw.Rest();
        Messenger.Broadcast(JxMacro.CST_CHARACTER_UPDATE_RED_POINT);
        GrowthViews.AnnounceChange(m_ShowCard);
        F_Update(m_ShowCard);
        var drawn = GetAbilityList(m_ShowCard);
        m_meshNode.MoveNextPoint(m_abilityList, drawn, m_ShowCard.individualAbilityCapped);
        // Few are left to draw when the others are locked, and the same may well come again.
        if (drawn.SequenceEqual(m_abilityList))
            JxPopupWindow.ShowText("REROLL_SAME");
        JxCharacterWindow.AddPowerWindow(m_oldPowerValue);
    }

    private void DelayCopyAbility()
    {
        ShowCopied(m_copyValue.m_copyMeshMode);
        m_copyValue.SetCopyActive(true);
    }

    private void DelayRestoreAbility()
    {
        ShowCopied(m_copyValue.m_currMeshMode);
        F_Update(m_ShowCard);
    }

    /// <summary>The values and their copy are now the same; the radar that was behind catches up.</summary>
    private void ShowCopied(ValueRadar behind)
    {
        PlayEff(m_resetSuccEff);
        behind.MoveNextPoint(m_copyValue.CurrentValues);
        Messenger.Broadcast(JxMacro.CST_CHARACTER_CHANGE_SUCC, m_ShowCard.id);
    }
}
