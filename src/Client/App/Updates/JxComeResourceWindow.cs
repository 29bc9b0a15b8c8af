namespace Fernreach.Client.App.Updates;

/// <summary>The rising lines, each with an icon, that tell which items were just gained.</summary>
public sealed class JxComeResourceWindow : Component
{
    private const float Pace = 0.5f;
    private const float HideDelay = 0.8f;
    private const float Rise = 95f;
    private const float RiseSpeed = 150f;
    private const float IconScale = 0.6f;

    private static JxComeResourceWindow? m_self;

    /// <summary>The tips on screen; each takes itself off when it has faded.</summary>
    public readonly List<SceneObject> m_tipsList = [];

    private readonly Queue<(string Content, int IconId)> m_pendingTips = [];

    [Bound]
    private SceneObject m_comeUpTips = null!;

    [Bound]
    private SceneObject m_tipsNode = null!;

    public static JxComeResourceWindow? GetInstance() => m_self;

    public static void AddTipContent(string content, int propertyId)
    {
        var window = m_self ?? ResourceMgr.CreateUiPrefab<JxComeResourceWindow>("ComeUpResourceWindow_UI_Root");
        window.SetActive(true);
        window.m_pendingTips.Enqueue((content, propertyId));
        window.CancelCall(window.Hide);
        window.StopRoutine(window.ComeUpTips);
        window.StartRoutine(window.ComeUpTips);
    }

    /// <summary>Tells of a gain by its name and count.</summary>
    public static void ShowGain(int itemId, int count)
    {
        var format = Localization.Translate(itemId == (int)ItemId.E_GOLD ? "{0} {1}G" : "{0} x{1}");
        AddTipContent(
            string.Format(format, JxItemDataMgr.GetItemNameByQuality(itemId), Amounts.Grouped(count)),
            itemId
        );
    }

    [Unused]
    public static void AddTipContent(List<string> contentList, List<int> propertyIdList)
    {
        foreach (var (content, id) in contentList.Zip(propertyIdList))
            AddTipContent(content, id);
    }

    /// <summary>What one player gained is no news for the next, whose icons are not loaded yet.</summary>
    [ForgetsPlayer]
    private static void ForgetPlayer()
    {
        m_self?.m_pendingTips.Clear();
        m_self?.CleanTips();
    }

    public void Hide() => Object.SetActive(false);

    public void CleanTips() => JxUtils.DestroyGoList(m_tipsList);

    protected override void OnCreate()
    {
        m_self = this;
        Object.KeepAcrossScenes();
        JxAppManager.SetCameraViewportRect(GetInChildren<Camera>());
    }

    protected override void OnDestroy() => m_self = null;

    /// <summary>Whoever claims one gain after another clicks through it.</summary>
    private static void ShwoTipsIcon(SceneObject go, int iconId)
    {
        var slot = JxUIItemBaseSlot.F_Create(
            new ItemMsg { itemId = iconId },
            null,
            go.Child("Icon"),
            new Vector3(IconScale),
            true
        );
        slot.HideAmountLabel(true);
        slot.Require<HitBox>().Enabled = false;
    }

    /// <summary>A tip is as wide as its text and stays at the edge of the screen, so that it covers little of a window.</summary>
    private static void Narrow(SceneObject tip)
    {
        var label = tip.Child<Label>("Label");
        float unused = label.Width - label.PrintedSize.X;
        tip.Require<Widget>().Width -= unused;
        foreach (var part in tip.Children)
            part.LocalPosition += Vector3.Right * unused / 2;
        tip.LocalPosition += Vector3.Right * unused / 2;
    }

    private IEnumerator ComeUpTips()
    {
        yield return Wait.Seconds(Pace);
        // Nobody reads them behind the curtain of a journey.
        while (AsyncLoadingScene.mStaIsLoadingNow || !JxMainPlayerController.m_finishTransmit)
            yield return null;
        while (m_pendingTips.TryDequeue(out var next))
        {
            var tip = m_comeUpTips.Instantiate().AttachTo(m_tipsNode);
            m_tipsList.Add(tip);
            tip.SetActive(true);
            tip.Child<Label>("Label").Text = next.Content;
            ShwoTipsIcon(tip, next.IconId);
            Narrow(tip);
            foreach (var shown in m_tipsList)
                shown.TweenPosition(shown.LocalPosition + Vector3.Up * Rise, Rise / RiseSpeed, Ease.Linear);
            yield return Wait.Seconds(Pace);
        }
        CallLater(Hide, HideDelay);
    }
}
