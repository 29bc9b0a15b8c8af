/*
 * Types the creation scene's dialogue into its box as CreationRuleDialogue messages arrive from
 * CreationRuleMgr.
 */
namespace Fernreach.Client.Login.Creation;

/// <summary>The dialogue box of the creation scene.</summary>
public sealed class CreationLoginDialogPanel : TypedDialogBox
{
    private static string TypedName =>
        CreationRuleMgr.GetInstance()!.m_InputNamePanel.Require<PlayerCreatorPanel>().m_playerCInput.Text;

    public void SetDialog(CreationLoginType type, int index, bool isOver)
    {
        if (type == CreationLoginType.FirstStepType)
            Type(FirstStepLine(index), isOver);
        else if (type == CreationLoginType.SecondSteType)
            Type(index == 1 ? TypedName : SecondStepLine(index), isOver);
    }

    protected override void OnCreate()
    {
        this.WhileAlive.Add<CreationLoginType, int, bool>(JxMacro.CreationRuleDialogue, SetDialog);
        Hide();
    }
}
