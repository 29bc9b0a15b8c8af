namespace Fernreach.Client.Items.Equipment;

/// <summary>The tabs of the workshop.</summary>
public enum BelongItemType
{
    E_RESOLVE_TYPE = 1,
    E_INTENSIFY_TYPE,
    E_COMPOUNT_TYPE,
    E_MAX,
}

/// <summary>One tab of the workshop.</summary>
public class JxBelongSeleBtn : Component, IClickHandler
{
    public BelongItemType Type;

    [Bound]
    public SceneObject SelectObj = null!;

    public void OnClick()
    {
        if (!SelectObj.IsActive)
            Messenger.Broadcast(JxMacro.E_BELONGING_SELECT, Type);
    }
}
