namespace Fernreach.Client.Creatures.Centre;

/// <summary>Knows when the egg incubator wants the player's attention.</summary>
public class JxHatchRedPointMgr
{
    public bool IsShowRedPoint { get; set; }

    public static JxHatchRedPointMgr GetInstance() => Pending.Feature(new JxHatchRedPointMgr());
}
