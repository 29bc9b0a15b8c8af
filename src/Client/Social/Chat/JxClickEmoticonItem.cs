namespace Fernreach.Client.Social.Chat;

/// <summary>A bubble of the picker, named by its number.</summary>
public sealed class JxClickEmoticonItem : Component
{
    private void OnClick()
    {
        Messenger.Broadcast(JxMacro.CST_CLICK_EMOTICON_ITEM, Object.Name);
        JxInteractionDataMgr.SendBubblingEmoticon(Object.Name);
    }
}
