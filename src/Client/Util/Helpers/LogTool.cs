/*
 * Passes messages on to JxStringUtils.Log through one shared component, which the first read of
 * Instance creates on its own scene object.
 */
namespace Fernreach.Client.Util.Helpers;

/// <summary>The log entry point of battles.</summary>
[Unused]
public class LogTool : Component
{
    private static LogTool? m_logTool;

    public static LogTool Instance =>
        m_logTool != null ? m_logTool : m_logTool = new SceneObject("LogTool").Add<LogTool>();

    public void F_Log(string? str) => JxStringUtils.Log(str);
}
