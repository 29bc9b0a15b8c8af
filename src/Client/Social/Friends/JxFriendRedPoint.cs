namespace Fernreach.Client.Social.Friends;

/// <summary>Shows a marker while the server says that there is social news.</summary>
public sealed class JxFriendRedPoint : Component
{
    [Bound]
    public SceneObject m_redPoint = null!;

    public void HandleRedPointShow(int show) => m_redPoint.SetActive(show != 0);

    protected override void OnCreate() => this.WhileAlive.Add<int>(JxMacro.SOCIAL_RED_POINT, HandleRedPointShow);

    protected override void OnStart() => HandleRedPointShow(Preferences.GetInt(JxPerferKeys.SocalKeyRedPoint));
}
