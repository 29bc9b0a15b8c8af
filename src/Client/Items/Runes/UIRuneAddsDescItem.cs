namespace Fernreach.Client.Items.Runes;

/// <summary>The line of one of a rune's own stats, which is hidden while it has none to show.</summary>
public class UIRuneAddsDescItem : UIRuneSuitDescItem
{
    public override void Show(JxLocalRunesProperty? bonus)
    {
        base.Show(bonus);
        Object.SetActive(m_addsName.Text != "");
    }
}
