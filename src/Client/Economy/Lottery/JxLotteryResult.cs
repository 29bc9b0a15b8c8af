/*
 * Looks up the result window's widgets by path on construction, so the window must exist by then.
 * JxLotteryResultMgr makes one in Init and drops it in Close.
 */
namespace Fernreach.Client.Economy.Lottery;

/// <summary>The widgets of an open result window.</summary>
public sealed class JxLotteryResult(SceneObject window)
{
    public readonly SceneObject m_CloseButton = window.Child("Body/CloseButton");
    public readonly SummonButton m_again = window.Child<SummonButton>("Body/AgainrButton");
    public readonly SceneObject m_background = window.Child("Body/Bg");
    public readonly SceneObject m_title = window.Child("Body/Bg1/Title");
    public readonly SceneObject m_onePanel = window.Child("Body/ShowLotteryOne");
    public readonly SceneObject m_tenPanel = window.Child("Body/ShowLotteryTen");

    public static string UIName => nameof(JxLotteryResult);
}
