/*
 * Shows the local species in a scrolling grid of slots and, for the chosen one, its model, a
 * button for each animation clip and the shading values of its material. OnStart loads the
 * species, builds the grid and opens the first; afterwards a slot click or a search ends in
 * OnSlotClick, which swaps the model. The grid and the scroll bar can each move the other:
 * m_currLine holds the line they last agreed on, and OnUpdate compares it with the grid's own top
 * line.
 */
using System.Globalization;

namespace Fernreach.Client.Creatures.Handbook;

/// <summary>A developer's window for looking at every species' model, clips and shading.</summary>
public class JxNewCharacterChecker : JxUIWindow
{
    private const int MAX_COL_SHOW = 4;
    private const int MAX_ROW_SHOW = 4;
    private const int SLOT_WIDTH = 108;
    private const int ITEM_HEIGHT = 108;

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
    /// <summary>
    /// Kept when another species is chosen, so the same clip goes on playing on each model that has
    /// it.
    /// </summary>
    private string m_currAnimationName = JxAvatarMgr.Idle;
    private SceneObject? m_currAvatar;
    private CellGrid _list = null!;
    private int m_maxLine = 1;
    private int m_currLine;

    /// <summary>The line at the top when the list is at its end.</summary>
    private int LastTopLine => Math.Max(m_maxLine - MAX_ROW_SHOW, 0);

    /// <summary>
    /// Looked up afresh at each use, so it follows m_currAvatar when that is replaced; null while
    /// there is no model.
    /// </summary>
    private ClipPlayer? Player => m_currAvatar?.GetInChildren<ClipPlayer>();

    public static void Create() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_CHARACTER_CHECKER);

    protected override void OnStart()
    {
        m_localCharacterList = JxCharacterDataMgr.SharedInstance.GetLocalCharacterList();
        // Rounds up to whole lines and counts at least one: 30 species give (30 + 3) / 4 = 8
        // lines, so LastTopLine is 8 - 4 = 4.
        m_maxLine = Math.Max((m_localCharacterList.Count + MAX_COL_SHOW - 1) / MAX_COL_SHOW, 1);
        _list = new CellGrid(m_listArea, MAX_COL_SHOW, MAX_ROW_SHOW, SLOT_WIDTH, ITEM_HEIGHT, OnInitCardListItem);
        RefreshSlotList(0);
        OnDragSlotsFin();
        OnSlotClick(m_localCharacterList[0]);
    }

    protected override void OnUpdate()
    {
        if (_list.TopLine != m_currLine)
            OnDragSlotsFin();
        ShowShading();
    }

    private void ShowShading()
    {
        var materials = m_currAvatar?.GetAllInChildren<SurfaceRenderer>(true).Select(part => part.SharedMaterial);
        // Of several materials with this shader the last is read; when there is none, the text
        // field keeps its former text.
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

        // Writes two decimals, then cuts the closing zeros but not the point, so 0.50 becomes
        // "0.5" and 1.00 becomes "1.".
        string Number(string name) => look.GetFloat(name).ToString("0.00", CultureInfo.InvariantCulture).TrimEnd('0');
    }

    /// <summary>
    /// The cast drops the fraction, so a channel of 0.5 gives 127.5 and is written 127.
    /// </summary>
    private static string Channels(Color color) =>
        $"{(int)(color.R * 255)},{(int)(color.G * 255)},{(int)(color.B * 255)}";

    private SceneObject OnInitCardListItem(SceneObject row, int index)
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

    private void RefreshSlotList(int line)
    {
        m_currLine = Math.Min(line, LastTopLine);
        _list.Show(m_localCharacterList.Count, m_currLine * MAX_COL_SHOW);
    }

    private void SetScrollBarPercent(float percent) => m_scrollBarPercentLabel.Text = $"{(int)(percent * 100)}%";

    private void OnSrollBarValueChange()
    {
        SetScrollBarPercent(m_scrollBar.Value);
        if ((int)(m_scrollBar.Value * LastTopLine) is var line && line != m_currLine)
            RefreshSlotList(line);
    }

    /// <summary>Brings the bar to where the list has been moved.</summary>
    private void OnDragSlotsFin()
    {
        m_currLine = _list.TopLine;
        // Max avoids a division by zero when all lines fit on one page; the bar then stands at 0.
        m_scrollBar.SetSilently((float)m_currLine / Math.Max(LastTopLine, 1));
        SetScrollBarPercent(m_scrollBar.Value);
    }

    private void OnSlotClick(JxLocalCharacterInfo species)
    {
        m_currAvatar?.Destroy();
        // The result may be null; the name is still shown then, and the clip list ends up empty.
        m_currAvatar = JxAvatarMgr
            .SharedInstance.CreateUiAvatarWithAnimation(species.m_modelName, species.m_isFlash)
            ?.AttachTo(m_avatarRootTrans);
        m_currAvatar?.LocalScale = new Vector3(ModelScale);
        m_currAvatar?.LocalEulerAngles = new Vector3(0, ModelTurn, 0);
        m_nameLabel.Text = species.m_name;
        if (Player?.Has(m_currAnimationName) == true)
            PlayAnimation(m_currAnimationName);
        UpdateAnimationItemList();
    }

    private void UpdateAnimationItemList()
    {
        // The template must lie outside this grid, or it would be destroyed along with the old
        // buttons.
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

    private void AvatarOnDrag(Vector2 delta) => m_currAvatar.TurnBy(delta);

    private void OnSearchEvent()
    {
        var text = m_searchInput.Text;
        // A species id equal to the typed number wins over a match in the names, of which only the
        // model name ignores case.
        var index = m_localCharacterList.FindIndex(species => species.m_id == JxUtils.ParseInt(text));
        if (index < 0)
            index = m_localCharacterList.FindIndex(species =>
                species.m_name.Contains(text, StringComparison.Ordinal)
                || species.m_modelName.Contains(text, StringComparison.OrdinalIgnoreCase)
            );

        if (index < 0)
        {
            JxPopupWindow.ShowPopupWindow("Not found");
            return;
        }
        var line = index / MAX_COL_SHOW;
        if (line < m_currLine || line >= m_currLine + MAX_ROW_SHOW)
        {
            RefreshSlotList(line);
            OnDragSlotsFin();
        }
        OnSlotClick(m_localCharacterList[index]);
    }
}
