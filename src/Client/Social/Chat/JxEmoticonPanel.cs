namespace Fernreach.Client.Social.Chat;

/// <summary>The picker of the bubbles that pop up over the player's head.</summary>
public sealed class JxEmoticonPanel : Component
{
    [Bound]
    private Grid itemGrid = null!;

    [Bound]
    private Sprite EmoticonItem = null!;

    /// <summary>A second call puts it away again.</summary>
    public void Show()
    {
        Object.SetActive(!Object.IsActive);
        if (itemGrid.Object.ChildCount > 0)
            return;
        for (int number = 1; number <= EmoticonItem.Atlas!.Sprites.Count(); number++)
            itemGrid.AddRow(EmoticonItem.Object, $"{number}").Require<Sprite>().SpriteName = $"{number}";
    }

    public void Hide() => Object.SetActive(false);

    protected override void OnEnable() => this.WhileEnabled.Add<string>(JxMacro.CST_CLICK_EMOTICON_ITEM, _ => Hide());
}
