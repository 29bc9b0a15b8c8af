using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Fernreach.Harness.Processes;

/// <summary>Signals to other processes. The program <c>kill</c> would send them too, but not every system has it.</summary>
internal static class Signals
{
    private const int Termination = 15;

    /// <summary>Asks a process to end in order. Once it has ended, its id may be that of another.</summary>
    public static void Terminate(Process process)
    {
        if (!process.HasExited)
            Send(process.Id, Termination);
    }

    [DllImport("libc", EntryPoint = "kill")]
    private static extern int Send(int process, int signal);
}
