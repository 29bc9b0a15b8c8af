namespace Fernreach.Client.Economy.Lottery;

/// <summary>What the temple's manager needs of the open window.</summary>
public sealed class JxLightTemple(SceneObject window)
{
    public readonly SceneObject m_CloseButton = window.Child("Body/CloseButton");
    public readonly Label m_notice = window.Child<Label>("Summon/Placard/Text");

    /// <summary>Each pool's background and egg, and then the two banners.</summary>
    public readonly Picture[] m_Texture =
    [
        .. (
            (string[])
                [
                    "Left/lottery_bg3",
                    "Left/lottery_bg3/lottery_bg4",
                    "Right/lottery_bg3",
                    "Right/lottery_bg3/lottery_bg4",
                    "Placard/Banner1",
                    "Placard/Banner2",
                ]
        ).Select(path => window.Child<Picture>("Summon/" + path)),
    ];

    public static string UIName => nameof(JxLightTemple);
}
