namespace Fernreach.Client.World.City;

/// <summary>The main screen of the world.</summary>
public partial class JxCityMainUICtrl : Component
{
    /// <summary>The screen while it exists.</summary>
    public static JxCityMainUICtrl? GetInstance() => Pending.Feature<JxCityMainUICtrl?>(null);

    /// <summary>Lights the fold button's dot when one of the buttons folded under it shows a dot.</summary>
    public void SetFoldBtnRedPoint(bool show = false) => Pending.Feature();

    public void GoElfExpUI() => Pending.Feature();

    public void OpenAblityUI() => Pending.Feature();

    public void GoElfXgczUI() => Pending.Feature();

    public void GoAwakeUI() => Pending.Feature();

    public static bool m_isHaveTeamInvite;

    public void CountDownMysticalShopTime() => Pending.Feature();

    public void ShowTeamInviteFlag() => Pending.Feature();

    public static void RecoverCharacter() => Pending.Feature();

    public Label? m_nameLabel;
    public Sprite? m_portrait;

    public void SetDrillPlayRedPoint() => Pending.Feature();

    public bool GetInvitationReardRed() => Pending.Feature(false);

    public readonly List<SceneObject> m_openPanelList = [];

    public void StartCreateOpenWindow() => Pending.Feature();
}
