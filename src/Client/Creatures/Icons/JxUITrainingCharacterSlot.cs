namespace Fernreach.Client.Creatures.Icons;

/// <summary>A creature in a training list, greyed while it is busy.</summary>
public class JxUITrainingCharacterSlot : JxUICharacterBaseSlot
{
    public override bool Replace(JxUICharacterBaseSlot slot) => false;

    protected override void Init()
    {
        SetLongPressable(false);
        this.WhileAlive.Add<long, bool>(JxMacro.CST_GREY_CHARACTER_ICON_SET, GreyIconSet);
        Messenger.MarkAsPermanent(JxMacro.CST_GREY_CHARACTER_ICON_SET);
    }
}
