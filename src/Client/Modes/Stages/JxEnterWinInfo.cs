namespace Fernreach.Client.Modes.Stages;

public delegate void OnClickEnterWinDelegate(enEnterWinStyle type);

/// <summary>One tile of the mode hub.</summary>
public sealed class JxEnterWinInfo : Component
{
    private const string DoubleExp = "DoubleExp",
        DoubleDrop = "DoubleDrop";
    private const float TwinkleSeconds = 2,
        DimmedAlpha = 0.85f;

    [Bound]
    public SceneObject m_SelfObj = null!,
        m_UnLock = null!,
        m_Lock = null!;

    [Bound]
    public ReadTexture m_ReadTexture = null!;

    [Bound]
    public Label m_NameLabel = null!,
        m_TotallLabel = null!,
        m_LocklLabel = null!,
        m_jdlsOpenTip = null!,
        m_jdlsOpenTimeTip = null!;

    [Bound]
    public Sprite m_Double = null!;

    // Only the tiles of the adventure page have these.
    public SceneObject? m_counter;
    public Label? m_countCaption;

    private enEnterWinStyle m_Type;
    private bool m_IsTwinkle;

    public void F_Init(
        string name,
        bool isOpen,
        string lockStr,
        int systemIcon,
        enEnterWinStyle type,
        OnClickEnterWinDelegate callback,
        string sysDesc
    )
    {
        m_Type = type;
        this.OnClick(() => callback(type));
        m_ReadTexture.TextureName = $"{systemIcon}.png";
        (m_UnLock.IsActive, m_Lock.IsActive) = (isOpen, !isOpen);
        (m_NameLabel.Text, m_jdlsOpenTip.Text) = (name, sysDesc);
        if (!isOpen)
            m_LocklLabel.Text = lockStr;
    }

    /// <param name="captionKey">What is counted.</param>
    public void F_SetSurplusTime(int surplusTime, string captionKey)
    {
        m_TotallLabel.Text = $"{surplusTime}";
        m_countCaption?.Key = captionKey;
        m_counter?.SetActive(true);
    }

    public enEnterWinStyle F_GetType() => m_Type;

    [Unused]
    public SceneObject GetSelfObj() => m_SelfObj;

    public void F_SetVisible(bool isVisible) => m_SelfObj.IsActive = isVisible;

    /// <param name="type">0 for doubled drops, else doubled experience.</param>
    public void F_SetDoubleDrop(bool isOpen, int type)
    {
        m_Double.StopTweens();
        m_Double.SetActive(isOpen);
        m_Double.SpriteName = type != 0 ? DoubleExp : DoubleDrop;
    }

    /// <summary>Lets the two double marks take turns.</summary>
    public void F_Twinkle()
    {
        m_Double.SetActive(true);
        m_Double.SpriteName = m_IsTwinkle ? DoubleExp : DoubleDrop;
        m_IsTwinkle = !m_IsTwinkle;
        m_Double.TweenAlpha(m_IsTwinkle ? DimmedAlpha : 1, TwinkleSeconds).Finished = F_Twinkle;
    }
}
