using System.Globalization;

namespace Fernreach.Client.Creatures.Handbook;

/// <summary>A developer's window for looking at every species' model, clips and shading.</summary>
public class JxNewCharacterChecker : JxUIWindow
{
    private const float ModelScale = 120;
    private const float ModelTurn = 40;
    private const string ShaderName = "RampAndFresnel";
    private static readonly string[] Offsets = ["_Color1_Offset", "_Color2_Offset"];
    private static readonly string[] Colors = ["_Skin_Color0", "_Skin_Color1", "_Skin_Color2", "_BackLight"];
    private static readonly string[] Strengths = ["_Fresnel_Pow", "_Gloss", "_Specular"];

    [Bound]
    public SceneObject m_listArea = null!;

    [Bound]
    public SceneObject m_avatarRootTrans = null!;

    [Bound]
    public Slider m_scrollBar = null!;

    [Bound]
    public Label m_scrollBarPercentLabel = null!;

    [Bound]
    public Grid m_animationGrid = null!;

    [Bound]
    public SceneObject m_animationItemPref = null!;

    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public TextInput m_searchInput = null!;

    [Bound]
    public TextInput m_shaderDataShowIpt = null!;

    private List<JxLocalCharacterInfo> m_localCharacterList = [];
    private string m_currAnimationName = JxAvatarMgr.Idle;
    private SceneObject? m_currAvatar;
    private CellGrid _list = null!;

    private ClipPlayer? Player => m_currAvatar?.GetInChildren<ClipPlayer>();

    public static void Create() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_CHARACTER_CHECKER);

    protected override void OnStart()
    {
        m_localCharacterList = JxCharacterDataMgr.SharedInstance.GetLocalCharacterList();
        _list = new CellGrid(m_listArea, columns: 4, rows: 4, cellWidth: 108, cellHeight: 108, CreateCell);
        OnSrollBarValueChange();
        OnSlotClick(m_localCharacterList[0]);
    }

    protected override void OnUpdate()
    {
        var materials = m_currAvatar?.GetAllInChildren<SurfaceRenderer>(true).Select(part => part.SharedMaterial);
        if (
            materials?.LastOrDefault(material => material.Shader.Contains(ShaderName, StringComparison.Ordinal))
            is not { } look
        )
            return;
        m_shaderDataShowIpt.Text = string.Join(
            '|',
            [
                .. Offsets.Select(Number),
                .. Colors.Select(name => Channels(look.GetColor(name))),
                .. Strengths.Select(Number),
            ]
        );

        string Number(string name) => look.GetFloat(name).ToString("0.00", CultureInfo.InvariantCulture).TrimEnd('0');
    }

    private static string Channels(Color color) =>
        $"{(int)(color.R * 255)},{(int)(color.G * 255)},{(int)(color.B * 255)}";

    private SceneObject CreateCell(SceneObject row, int index)
    {
        var species = m_localCharacterList[index];
        var slot = JxUICharacterReviewSlot.CreateByCardInfo(
            new Card
            {
                cardId = species.m_id,
                quality = species.m_rare,
                hp = 1,
            },
            true,
            row
        );
        slot.Name = $"{species.m_id}";
        slot.Require<JxUICharacterBaseSlot>().HideLvLabel(true);
        slot.OnClick(() => OnSlotClick(species));
        return slot;
    }

    private void OnSrollBarValueChange()
    {
        m_scrollBarPercentLabel.Text = $"{(int)(m_scrollBar.Value * 100)}%";
        _list.Show(m_localCharacterList.Count, (int)(m_scrollBar.Value * m_localCharacterList.Count));
    }

    private void OnSlotClick(JxLocalCharacterInfo species)
    {
        m_currAvatar?.Destroy();
        m_currAvatar = JxAvatarMgr
            .SharedInstance.CreateUiAvatarWithAnimation(species.m_modelName, species.m_isFlash)
            ?.AttachTo(m_avatarRootTrans);
        m_currAvatar?.LocalScale = new Vector3(ModelScale);
        m_currAvatar?.LocalEulerAngles = new Vector3(0, ModelTurn, 0);
        m_nameLabel.Text = species.m_name;
        PlayAnimation(m_currAnimationName);

        m_animationGrid.Object.DestroyChildren();
        foreach (var clip in Player?.Clips ?? [])
        {
            var button = m_animationItemPref.Instantiate(m_animationGrid.Object);
            button.Name = button.Child<Label>("Label").Text = clip.Name;
            button.OnClick(() => PlayAnimation(clip.Name));
            button.SetActive(true);
        }
        m_animationGrid.Arrange();
    }

    private void PlayAnimation(string name)
    {
        m_currAnimationName = name;
        Player?.Loop = true;
        Player?.Play(name);
    }

    private void AvatarOnDrag(Vector2 delta) => m_currAvatar?.LocalEulerAngles -= new Vector3(0, delta.X, 0);

    private void OnSearchEvent()
    {
        var text = m_searchInput.Text;
        var index = m_localCharacterList.FindIndex(species =>
            $"{species.m_id}" == text
            || species.m_name.Contains(text, StringComparison.Ordinal)
            || species.m_modelName.Contains(text, StringComparison.OrdinalIgnoreCase)
        );
        if (index < 0)
        {
            JxPopupWindow.ShowPopupWindow("Not found");
            return;
        }
        m_scrollBar.Value = (index + 0.5f) / m_localCharacterList.Count;
        OnSlotClick(m_localCharacterList[index]);
    }
}
