namespace Fernreach.Client.Social.Chat;

/// <summary>The picker of the bubbles that pop up over the player's head.</summary>
public sealed class JxEmoticonPanel : Component
{
    [Bound]
    private Grid itemGrid = null!;

    [Bound]
    private Sprite EmoticonItem = null!;

    private readonly List<SceneObject> m_EmoticonItemList = [];

    private int m_EmoticonCount => EmoticonItem.Atlas!.Sprites.Count();

    /// <summary>A second call puts it away again.</summary>
    public void Show()
    {
        Object.SetActive(!Object.IsActive);
        for (int number = m_EmoticonItemList.Count + 1; number <= m_EmoticonCount; number++)
        {
            m_EmoticonItemList.Add(itemGrid.AddRow(EmoticonItem.Object, $"{number}"));
            m_EmoticonItemList[^1].Require<Sprite>().SpriteName = $"{number}";
        }
    }

    public void Hide() => Object.SetActive(false);

    protected override void OnEnable() =>
        this.WhileEnabled.Add<string>(JxMacro.CST_CLICK_EMOTICON_ITEM, OnClickEmoticonItem);

    private void OnClickEmoticonItem(string name) => Hide();
}
