/*
 * Looks up the widgets of the luck wheel once, when JxluckWheelMgr.Init constructs it for a newly
 * opened window, and holds them for the manager to fill. The window must already contain these
 * paths, and an instance serves only that window: Close drops it.
 */
namespace Fernreach.Client.Economy.Wheels;

/// <summary>The widgets of an open luck wheel.</summary>
public sealed class JxluckWheel(SceneObject window)
{
    public readonly SceneObject m_CloseButton = window.Child("Body/CloseButton");
    public readonly SceneObject m_goButton = window.Child("Between/GoBtn");
    public readonly Label m_spinsLeft = window.Child<Label>("Between/GoBtn/Tip2");
    public readonly Label m_cost = window.Child<Label>("Between/GoBtn/Cost/Label");
    /// <summary>
    /// Carries the RotationTween that GotoWheel restarts, and one child for each layout, of which
    /// BuildWheel shows at most one.
    /// </summary>
    public readonly SceneObject m_disk = window.Child("Between/Bg");
    public readonly SceneObject m_lights = window.Child("Between/TeXiao1");
    public readonly SceneObject m_highlight = window.Child("Between/TeXiao");
    public readonly SceneObject m_rankedPanel = window.Child("Left/YesChart");
    public readonly SceneObject m_plainPanel = window.Child("Left/NoChart");
    public readonly SceneObject m_nobody = window.Child("Left/Nobody");
    public readonly Grid m_list = window.Child<Grid>("Left/YesChart/List/Grid");
    public readonly Label m_place = window.Child<Label>("Left/YesChart/Place");
    public readonly Label m_shortTicker = window.Child<Label>("Left/YesChart/Tip");
    public readonly Label m_longTicker = window.Child<Label>("Left/NoChart/Tip");
    public readonly Label m_rules = window.Child<Label>("Right/Rules/Label");

    /// <summary>The frame, the face of the disk and the centre button.</summary>
    public readonly Picture[] m_Texture =
    [
        window.Child<Picture>("Between/Frame"),
        window.Child<Picture>("Between/Bg/Bg"),
        window.Child<Picture>("Between/GoBtn/Texture"),
    ];

    /// <summary>
    /// Also the key by which the UI system finds and deletes the window, so renaming the class
    /// changes that key.
    /// </summary>
    public static string UIName => nameof(JxluckWheel);
}
