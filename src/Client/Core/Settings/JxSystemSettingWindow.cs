namespace Fernreach.Client.Core.Settings;

/// <summary>The settings window. It also holds the choice between the two music sets.</summary>
public partial class JxSystemSettingWindow : Component
{
    /// <summary>0 is the new set, anything else the classic one.</summary>
    private static int m_isNewMusic;

    public static bool IsNewMusic() => m_isNewMusic == 0;

    public static void SetIsNewMusic(int value) => m_isNewMusic = value;

    public static void CreateCharacterPanel() => Pending.Feature();

    public static void CreateMountPanel() => Pending.Feature();

    public static void CreateBadgerPanel() => Pending.Feature();
}
