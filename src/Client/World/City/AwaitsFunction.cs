namespace Fernreach.Client.World.City;

/// <summary>Keeps a button off the screen until the player has its function's level.</summary>
public sealed class AwaitsFunction : Component
{
    /// <summary>The <c>systemType</c> of an unlock row.</summary>
    public int Function;

    /// <summary>Off where the news of the function is about another button.</summary>
    public bool IsNews = true;

    /// <summary>The button is wanted on the screen, and only the level keeps it off.</summary>
    private bool _isDue;

    public bool IsOpen =>
        JxPlayer.sharedInstance.GetLv() >= JxFunctionOpenDataMgr.GetInstance().GetOpenFunctionLv(Function);

    /// <summary>Shows or hides a button for another reason than the level, which may have hidden it already.</summary>
    public static void Show(SceneObject button, bool isWanted)
    {
        button.SetActive(isWanted);
        if (!isWanted && button.Get<AwaitsFunction>() is { } rule)
            rule._isDue = false;
    }

    public void ShowIfDue()
    {
        if (!_isDue || !IsOpen)
            return;
        Object.SetActive(true);
        if (IsNews)
            JxCityMainUICtrl.GetInstance()?.m_news.Add(Object, Function);
    }

    protected override void OnEnable()
    {
        _isDue = !IsOpen;
        Object.SetActive(IsOpen);
    }
}
