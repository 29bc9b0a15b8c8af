/*
 * Offers one shared instance, whose F_SetHaveUnlockId and F_Start do nothing but call
 * Pending.Feature.
 */
namespace Fernreach.Client.Quests.Story;

/// <summary>Plays the scripted scenes.</summary>
public partial class DialogueMgr
{
    public static DialogueMgr Instance { get; } = new();

    public void F_SetHaveUnlockId(List<int> ids) => Pending.Feature();

    public void F_Start(int id) => Pending.Feature();
}
