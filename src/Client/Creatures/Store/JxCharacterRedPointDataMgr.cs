namespace Fernreach.Client.Creatures.Store;

/// <summary>The rules by which a creature shows a red dot.</summary>
public class JxCharacterRedPointDataMgr : Singleton<JxCharacterRedPointDataMgr>
{
    /// <summary>Whether a member of the adventure team shows a dot.</summary>
    public bool CheckSpriteBtnRedPoint() => Pending.Feature(false);
}
