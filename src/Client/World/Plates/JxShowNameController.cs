/*
 * Builds the plate that hangs over an actor and fills it in. The static Show methods create the
 * prefab under a given point and pass it to an Init method, which writes the name, picks the
 * colours and, for players, also sets the marking, the head title and the grass warning. Name and
 * title share one label, so both are kept as fields and written together. Sprites are named and
 * sized before they are placed, because side offsets are worked out from their widths.
 */
namespace Fernreach.Client.World.Plates;

/// <summary>The plate above an actor's head: name, title, icon, emoticon, chat bubble and buttons.</summary>
public sealed partial class JxShowNameController : JxShowControllerBase
{
    private const float PlateScale = 0.01f;
    private const int IconGap = 5;

    private const float EmoticonAboveTitle = 50,
        EmoticonAboveName = 20,
        EmoticonScale = 1.5f;

    private static readonly (Color Name, Color Outline) OwnColors = (Color.FromRgb(0x91ECFF), Color.FromRgb(0x157FEB)),
        OtherColors = (Color.FromRgb(0x80FFBC), Color.FromRgb(0x0A8B34)),
        FriendlyColors = (Color.FromRgb(0xFFD630), Color.FromRgb(0xC66200)),
        HostileColors = (Color.FromRgb(0xE54B4B), Color.FromRgb(0x9B1414)),
        PlainColors = (Color.FromRgb(0xFDDD8D), Color.FromRgb(0x4F3700));

    [Bound]
    public Label m_NameLabel = null!;

    [Bound]
    public Sprite m_headSprite = null!;

    [Bound]
    public Sprite m_iconSprite = null!;

    [Bound]
    public Sprite m_ExpressionSprite = null!;

    [Bound]
    public Sprite m_TitleSprite = null!;

    [Bound]
    public SpriteAnimation m_SpriteAnim = null!;

    [Bound]
    public AlphaTween m_chatAlpha = null!;

    [Bound]
    public SceneObject m_GrassCaution = null!;

    private string _name = "",
        _title = "";
    /// <summary>
    /// The id last given to ShowPlayerHeadTitle, 0 for none; the same id again returns early there.
    /// </summary>
    private int m_currentTitleId;
    private BusListeners? _caution;

    public int CurrentTitleId => m_currentTitleId;

    public static JxShowNameController? ShowPlayerName(
        string? name,
        SceneObject showPoint,
        int titleId,
        bool isSelf,
        int playerType
    )
    {
        var plate = _Create(showPoint);
        plate?.InitPlayerName(name, titleId, isSelf, playerType);
        return plate;
    }

    public static JxShowNameController? ShowNpcName(string name, SceneObject showPoint, bool isPass)
    {
        var plate = _Create(showPoint);
        plate?.InitNpcName(name, isPass);
        return plate;
    }

    /// <summary>
    /// Gives null when the prefab cannot be created, so callers go on with ?. and hand the null
    /// back.
    /// </summary>
    public static JxShowNameController? _Create(SceneObject parent) =>
        ResourceMgr.CreateBuiltIn("Prefabs/Player/PlayerName") is { } plate
            ? new Placement(Vector3.Zero, Vector3.Zero, new(PlateScale))
                .Apply(plate, parent)
                .Require<JxShowNameController>()
            : null;

    /// <summary>Shows the sign of an NPC's function, with its icon to the left if there is one.</summary>
    [Unused]
    public static void SetNpcFuncSprite(Sprite head, Sprite icon, int funcType)
    {
        // Type 0 leaves both sprites as they are, which is why SetFuncSpite hides them beforehand.
        if (funcType == 0)
            return;
        Show(head, $"{funcType}");
        var iconName = $"{funcType}_icon";
        // For type 7 the sign is sprite 7 and the icon 7_icon. FindAtlas is asked only if the icon
        // has no atlas of its own, and without any atlas the sign simply stands alone.
        if ((icon.Atlas ?? Sprite.FindAtlas?.Invoke(iconName))?.Contains(iconName) != true)
            return;
        Show(icon, iconName);
        // Both sprites have their native widths by now: a sign 80 wide and an icon 30 wide give x
        // = -(40 + 15 + 5) = -60.
        icon.Object.LocalPosition = icon.Object.LocalPosition.WithX(-(head.Width / 2 + icon.Width / 2 + IconGap));
    }

    public void InitPlayerName(string? name, int titleId, bool isSelf, int playerType)
    {
        ChangeName(name ?? "");
        Paint(isSelf ? OwnColors : OtherColors);
        Kind = isSelf ? PlateKind.Hero : PlateKind.Player;
        // Players arrive on the same spot, and each looks for their own name there.
        Object.Require<Panel>().Depth = isSelf ? 1 : 0;
        // A plate can be set up again. Without this, a second listener would join the first, or a
        // plate that now belongs to another player would still answer the hero's grass warning.
        _caution?.Clear();
        if (isSelf)
            _caution = this.WhileAlive.Add<bool>(JxMacro.GrassCaution, GrassCautionOpen);
        // Hidden first, so that a plate set up again loses its old marking. Another player of type
        // 3 then gets marking_3; type 0 and the hero get none.
        m_iconSprite.SetActive(false);
        if (!isSelf && playerType != 0)
            ShowIcon($"marking_{playerType}");
        ShowPlayerHeadTitle(titleId);
    }

    public void InitNpcName(string name, bool isPass)
    {
        ChangeName(name);
        Paint(isPass ? FriendlyColors : HostileColors);
    }

    /// <param name="isPass">Here it makes an NPC's name red.</param>
    public void Init(string name, JxSceneDataMgr.TargetType kind, bool isPass)
    {
        Object.SetActive(true);
        ChangeName(name);
        // Any other kind keeps the colours that the plate already has.
        if (kind == JxSceneDataMgr.TargetType.Npc)
            Paint(isPass ? HostileColors : FriendlyColors);
        else if (kind is JxSceneDataMgr.TargetType.Player or JxSceneDataMgr.TargetType.OtherPlayer)
            Paint(kind == JxSceneDataMgr.TargetType.Player ? OwnColors : OtherColors);
    }

    public void ChangeName(string name)
    {
        _name = name;
        WriteName();
    }

    [Unused]
    public void ChangeNameColor() => Paint(PlainColors);

    [Unused]
    public void ChangeNameColor(Color name, Color outline) => Paint((name, outline));

    /// <summary>Only takes a title away; <see cref="ShowPlayerHeadTitle"/> gives one.</summary>
    public void ChangeTitle(int titleType)
    {
        if (titleType == 0)
            ShowPlayerHeadTitle(0);
    }

    /// <summary>The title stands below the name: the place above it belongs to the worn badge.</summary>
    /// <param name="titleType">0 takes the title away.</param>
    public void ShowPlayerTitle(int titleType)
    {
        _title = JxPersonalityDataMgr.SharedInstance.GetTitleName(titleType);
        WriteName();
    }

    public void ShowPlayerHeadTitle(int titleId)
    {
        if (titleId == m_currentTitleId)
            return;
        m_currentTitleId = titleId;
        if (titleId == 0)
        {
            m_TitleSprite.SetActive(false);
            PlaceButtons();
        }
        else if (JxPersonalityDataMgr.SharedInstance.GetBadgeInfoById(titleId) is { } badge)
            ShowHeadTitle(badge.m_titleResource);
    }

    public void ShowHeadTitle(int titleResource)
    {
        Show(m_TitleSprite, $"{titleResource}");
        PlaceButtons();
    }

    [Unused]
    public void SetFuncSpite(int funcType)
    {
        m_headSprite.SetActive(false);
        m_iconSprite.SetActive(false);
        SetNpcFuncSprite(m_headSprite, m_iconSprite, funcType);
    }

    public void ShowTeamFlag() => ShowIcon("teamFlag1");

    public void ShowTopChat(string text)
    {
        m_chatAlpha.Object.SetActive(true);
        m_chatAlpha.GetInChildren<Label>()!.Text = text;
        m_chatAlpha.Restart();
    }

    public void ShowEmoticon(string resName)
    {
        // A routine left from the previous emoticon would wait on the same animation as the new
        // one, so it ends before another starts.
        StopRoutine(HideEmoticon);
        if (JxEmoticonResMgr.ShareInstance.GetAtlasByResName(resName) is not { } frames)
            return;
        // The atlas goes in before the frame's name, which is looked up in it. It must hold at
        // least one frame, as First throws on none.
        m_ExpressionSprite.Atlas = frames;
        Show(m_ExpressionSprite, frames.Sprites.First().Name);
        // The height is chosen once, here: 50 with the title sprite showing, otherwise 20. A title
        // that changes later does not move the emoticon.
        m_ExpressionSprite.Object.LocalPosition =
            Vector3.Up * (m_TitleSprite.Object.IsActive ? EmoticonAboveTitle : EmoticonAboveName);
        m_ExpressionSprite.Object.LocalScale = new(EmoticonScale);
        m_SpriteAnim.Enabled = true;
        m_SpriteAnim.Rebuild();
        m_SpriteAnim.Play();
        StartRoutine(HideEmoticon);
    }

    private static void Show(Sprite sprite, string name)
    {
        // The name comes first, since the native size is that of the named sprite; callers read
        // Width straight afterwards.
        sprite.SpriteName = name;
        sprite.SetNativeSize();
        sprite.SetActive(true);
    }

    private void ShowIcon(string name)
    {
        Show(m_iconSprite, name);
        // Needs the name written and the icon sized. A printed name 100 wide, an Around.X of 4 and
        // an icon 20 wide give x = -(50 + 4 + 10 + 5) = -69. ChangeName does not repeat this.
        m_iconSprite.Object.LocalPosition = m_iconSprite.Object.LocalPosition.WithX(
            -(m_NameLabel.PrintedSize.X / 2 + Around.X + m_iconSprite.Width / 2 + IconGap)
        );
    }

    /// <summary>
    /// An empty title adds no second line. Otherwise the colour code tints the title alone, up to
    /// its end mark.
    /// </summary>
    private void WriteName() => m_NameLabel.Text = _title == "" ? _name : $"{_name}\n[FFE9A8]{_title}[-]";

    private void Paint((Color Name, Color Outline) colors)
    {
        (m_NameLabel.Color, m_NameLabel.EffectColor) = colors;
    }

    private void GrassCautionOpen(bool isOpen) => m_GrassCaution.SetActive(isOpen);

    private IEnumerator HideEmoticon()
    {
        yield return Wait.While(() => m_SpriteAnim.IsPlaying);
        m_SpriteAnim.Enabled = false;
        m_ExpressionSprite.SetActive(false);
    }
}
