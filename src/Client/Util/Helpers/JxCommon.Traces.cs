/*
 * Writes frame-stamped log lines in which the tag colours only the label, not the message, and
 * formats vectors as comma-separated text.
 */
namespace Fernreach.Client.Util.Helpers;

// What is written to the log, and vectors as it shows them.
[Unused]
public static partial class JxCommon
{
    public enum enDebugType
    {
        Default,
        FightProcess,
    }

    public static void F_AddColorLog(string message, enDebugType type = enDebugType.Default) =>
        Log.Info(
            $"[{Clock.FrameCount}]{(type == enDebugType.FightProcess ? "<color=#00ff00>战斗流程日志：" : "<color=#ff1232>普通日志：")}</color>{message}"
        );

    public static string Vector3ToString(Vector3 vector) => $"{vector.X},{vector.Y},{vector.Z}";

    /// <summary>
    /// Keeps at most two decimals and drops trailing zeros: 1.50 becomes 1.5 and 2.00 becomes 2.
    /// </summary>
    public static string Vector3ToStringEnd2(Vector3 vector) => $"{vector.X:#0.##},{vector.Y:#0.##},{vector.Z:#0.##}";
}
