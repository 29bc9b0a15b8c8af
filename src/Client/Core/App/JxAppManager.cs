namespace Fernreach.Client.Core.App;

/// <summary>The application object, which lives through every scene.</summary>
public partial class JxAppManager : Component
{
    public static bool m_staHadLogined;
    public static bool m_isCheckingFunctionSwitch;
}
