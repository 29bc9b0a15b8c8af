/*
 * Reveals the SD sheet, picks the player's own item from the results and passes it to the portrait
 * and grade frames, which stay untouched if the list has no such item.
 */
namespace Fernreach.Client.Modes.Royal;

/// <summary>The settlement of the SD kind, which shows only the player.</summary>
public sealed class JxUIRoyalSDSettlement(SceneObject m_SelfObj)
{
    private readonly PlayerInfoFrame m_PlayFrame = new(m_SelfObj.Child("Player"));
    private readonly LevelInfoFrame m_InfoFrame = new(m_SelfObj.Child("Level"));

    public void F_Settlement(List<PVPBattleResultItem> infos)
    {
        m_SelfObj.SetActive(true);
        if (infos.Find(JxUIRoyalSettlement.IsOwn) is not { } own)
            return;
        m_PlayFrame.F_SetInfo(own);
        m_InfoFrame.F_SetInfo(own);
    }
}
