using System.Runtime.InteropServices;

namespace Fernreach.Client.App.Platform;

/// <summary>The description of this device that the login server receives.</summary>
public static class JxSystemInfo
{
    private const string Unknown = "unknown";

    private static string m_info = "";

    public static string GetInfo()
    {
        if (m_info.Length > 0)
            return m_info;

        // Only the window's layer knows the graphics card, and the game also runs without one.
        m_info =
            $"deviceModel={RuntimeInformation.OSArchitecture}&deviceName={Environment.MachineName}&deviceUI={JxSdkMgr.GetImei()}"
            + $"&gpuID=0&gpuName={Unknown}&gpuVID=0&gpuVer={Unknown}&gpuMem=0&gpuPFR=0&gpuSL=0"
            + $"&cpuCount={Environment.ProcessorCount}&sysMem={Device.SystemMemoryMb}&OS={RuntimeInformation.OSDescription}"
            + $"&dpi={Screen.Dpi}&screenSize={Screen.Width}x{Screen.Height}";
        // The machine's name and number are nobody's business who reads a log.
        Log.Info(
            $"{Environment.ProcessorCount} cores, {Device.SystemMemoryMb} MB of memory, a screen of {Screen.Dpi} dpi."
        );
        return m_info;
    }
}
