namespace Fernreach.Client.Battle.Results;

/// <summary>The icon of a dropped item, which shows the item's tip while it is pressed.</summary>
public class JxUIBattleDroppingSlot : JxUIItemBaseSlot
{
    protected override void LongPressed(JxUIItemBaseSlot slot, bool isHilited)
    {
        if (isHilited)
            JxItemShortcutShowWindow.Create(GetItemSerId(), Object);
        else
            JxItemShortcutShowWindow.Close();
    }
}
