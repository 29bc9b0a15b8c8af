namespace Fernreach.Client.Creatures.Breeding;

/// <summary>The breeding window: two parents, and what their egg will hold.</summary>
public sealed class JxHatchPanel : JxUIWindow
{
    private const float LayingSeconds = 6;
    private const float LockSeconds = 6.5f;

    [Bound]
    public JxHatchParentItem m_fatherItem = null!,
        m_momItem = null!;

    [Bound]
    public JxHatchAddEggPetPanel m_addEggPetPanel = null!;

    [Bound]
    private JxHatchItem m_hatchItem = null!;

    [Bound]
    private JxHatchFinishPanel m_finishPanel = null!;

    [Bound]
    private SceneObject m_hatchBg = null!,
        m_effectRoot = null!;

    private SceneObject m_finishEffect = null!;

    public enum ParentType
    {
        E_FatherType = 1,
        E_MOM = 2,
    }

    public static int WildcardId => JxUtils.ParseInt(Localization.Get("PLASM_CARDID"));

    public static void Create() =>
        (JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_HATCH, "HatchPanel") as JxHatchPanel)?.Show();

    public void Show()
    {
        m_fatherItem.Show(ParentType.E_FatherType);
        m_momItem.Show(ParentType.E_MOM);
        ActiveHatchItem();
    }

    /// <summary>Shows the preview while there are two parents.</summary>
    public void ActiveHatchItem()
    {
        bool hasPair = m_fatherItem.m_currAddCardInfo != null && m_momItem.m_currAddCardInfo != null;
        m_hatchBg.SetActive(!hasPair);
        m_hatchItem.SetActive(hasPair);
        if (hasPair)
            m_hatchItem.Show(m_fatherItem, m_momItem);
    }

    public void ClearPanelData()
    {
        m_fatherItem.ChangeState(null);
        m_momItem.ChangeState(null);
        ActiveHatchItem();
    }

    public void FinishHatchHandle() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_HATCH_INCUBATE_252091,
            new StartIncubateCS
            {
                maleId = m_fatherItem.m_currAddCardInfo!.id,
                femaleId = m_momItem.m_currAddCardInfo!.id,
            }
        );

    protected override void OnCreate()
    {
        m_finishEffect = ResourceMgr.CreateEffectByAb(m_effectRoot, Vector3.Zero, "110007");
        m_finishEffect.SetActive(false);
        this.WhileAlive.AddReplies(NetWorkHandle);
    }

    private static void OpenRules() => ExplainSpeGuideWindow.Create((int)SpeGuideType.E_HATCH);

    private void NetWorkHandle(RspMsgCntx msg)
    {
        if (
            msg.msgType != ProtocolId.E_HATCH_INCUBATE_252091
            || !msg.Accept(out StartIncubateSC reply)
            || reply.egg is not { } egg
        )
            return;
        m_finishEffect.SetActive(true);
        JxLockScreenWindow.Create(LockSeconds);
        CallLater(() => DelayShowFinishPanel(egg), LayingSeconds);
        JxCharacterDataMgr.SharedInstance.RemovePbCard(m_fatherItem.m_currAddCardInfo!.id);
        JxCharacterDataMgr.SharedInstance.RemovePbCard(m_momItem.m_currAddCardInfo!.id);
    }

    private void DelayShowFinishPanel(Egg egg)
    {
        m_finishEffect.SetActive(false);
        m_finishPanel.Show(egg);
    }
}
