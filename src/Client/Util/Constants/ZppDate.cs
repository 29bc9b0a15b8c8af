namespace Fernreach.Client.Util.Constants;

/// <summary>The remaining uses of one signature move at one grade.</summary>
public class ZppDate
{
    public int ZppSkillId = 1;
    public int ZppSkillLv = 2;
    public int ZppSkillNum = 3;
}
