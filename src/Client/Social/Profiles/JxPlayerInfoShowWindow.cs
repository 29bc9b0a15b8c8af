namespace Fernreach.Client.Social.Profiles;

/// <summary>A player's profile inside another window, which keeps it for the next one.</summary>
public sealed class JxPlayerInfoShowWindow : Component
{
    [Bound]
    private ProfileSheet m_sheet = null!;

    [Bound]
    private Label integralLabel = null!,
        rangingLabel = null!;

    [Bound]
    private SceneObject AvataRoot = null!;

    public static JxPlayerInfoShowWindow Create(ChallengeTarget info, SceneObject parent)
    {
        var panel = ResourceMgr.CreateUiPrefab<JxPlayerInfoShowWindow>("PlayerInfoShowWindow", parent);
        panel.Show(info);
        return panel;
    }

    public void Show(ChallengeTarget info)
    {
        Object.SetActive(true);
        m_sheet.Show(info);
        (integralLabel.Text, rangingLabel.Text) = (Amounts.Grouped(info.arenaScore), PvpViews.PlaceText(info.ranking));
        AvataRoot.ShowHero(info.modelName);
    }

    /// <summary>Moves the panel to <paramref name="transY"/> and the hit boxes of its creatures to <paramref name="y"/>.</summary>
    public void ResetPos(int y, int transY)
    {
        m_sheet.m_Obj.ForEach(place => place.Require<HitBox>().Center = new(0, y));
        Object.LocalPosition = new(0, transY, 0);
    }

    private void OnCloseWindow() => Object.SetActive(false);
}
