/*
 * Tells the collection window by message which tab was chosen. The current button is kept in a
 * static field, so that a second click on it sends nothing, and Init itself clicks the button
 * whose type equals FirstOpenType.
 */
namespace Fernreach.Client.Items.Collections;

/// <summary>A tab of the collection window.</summary>
public class JxFunTypeBtn : TypeBaseBtn
{
    private static JxFunTypeBtn? m_curTypeBtn;

    public static FunCollectTypeBtns FirstOpenType { get; set; } = FunCollectTypeBtns.FUNCOLLECT_TYPE_CHARACTER;

    public FunCollectTypeBtns Type { get; private set; }

    public void Init(FunCollectTypeBtns type)
    {
        Type = type;
        uiLable?.Text = Localization.Get($"{type}");
        if (type != FirstOpenType)
            return;
        m_toggle?.Value = true;
        ClickObj(Object);
    }

    protected override void ClickObj(SceneObject go)
    {
        if (m_curTypeBtn == this)
            return;
        m_curTypeBtn = this;
        Messenger.Broadcast(JxMacro.CST_FUNCTION_COLLECT_TYPE, Type);
    }
}
