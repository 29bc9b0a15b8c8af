namespace Fernreach.Client.World.Charts;

/// <summary>A portrait with an arrow that hints at where a rare creature lives.</summary>
public sealed class JxMapMythicalAnimalsItem : Component
{
    public const string Template = "MapMythicalAnimalsItem";

    [Bound]
    private Sprite IconSprite = null!;

    [Bound]
    private SceneObject DirGo = null!,
        ArrowGo = null!;

    /// <param name="callback">Receives the grass area of the creature when the hint is tapped.</param>
    public static void Create(SceneObject parent, JxMythicalAnimalsInfo info, Callback<int> callback) =>
        ResourceMgr.CreateUiPrefab<JxMapMythicalAnimalsItem>(Template, parent).Init(info, callback);

    public void Init(JxMythicalAnimalsInfo info, Callback<int> callback)
    {
        Object.LocalPosition = RbMapDataMgr.PbVector3ToVector3(info.mTipsPos);
        SetIcon(info.m_iconName, info.m_isFlash);
        IconSprite.Size = new(info.m_iconSize);
        DirGo.LocalEulerAngles = new(0, 0, info.m_arrowDir);
        ArrowGo.LocalPosition = new(0, info.m_arowLength, 0);
        this.OnClick(() => callback(info.m_grassId));
    }

    public void SetIcon(string iconName, int isFlash) =>
        (IconSprite.Atlas, IconSprite.SpriteName) = (
            JxAtlasResMgr.SharedInstance.GetCharacterPortraitAtlas(iconName, isFlash != 0),
            iconName
        );
}
