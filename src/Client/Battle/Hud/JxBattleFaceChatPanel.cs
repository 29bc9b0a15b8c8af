/*
 * Looks up the emote that a chat message names, fills the bubble with its face and text, and
 * restarts the fade; an unknown type leaves the bubble untouched.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>The bubble in which an emote appears beside its sender's HP bar.</summary>
public class JxBattleFaceChatPanel : Component
{
    [Bound]
    public AlphaTween ChatAlpha = null!;

    [Bound]
    public Sprite FaceUIIcon = null!;

    [Bound]
    public Label ChatContent = null!;

    [Bound]
    public Table CurTable = null!;

    public void Init(PVPChatSC mPVPChatSC)
    {
        if (
            JxPersonalityDataMgr.SharedInstance.Data.m_fightChatIdList.Find(row => row.m_fightchatId == mPVPChatSC.type)
            is not { } emote
        )
            return;
        Object.SetActive(true);
        string face = $"{emote.m_fightchatEmoji}";
        // Without an atlas this compares null with true and gives false, so the text appears
        // without a face.
        bool hasFace = FaceUIIcon.Atlas?.Contains(face) == true;
        FaceUIIcon.SpriteName = hasFace ? face : "";
        FaceUIIcon.SetActive(hasFace);
        ChatContent.Text = emote.m_fightchatContent;
        CurTable.Arrange();
        ChatAlpha.Restart();
    }
}
