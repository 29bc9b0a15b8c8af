/*
 * Gathers independent helpers that copy table rows, work on scene objects and compute levels from
 * experience. They share no state and can be called in any order; the one link between them is
 * that BulletClone copies its status rows through BufferClone.
 */
namespace Fernreach.Client.Battle.Rules;

public static partial class JxGameUtils
{
    public static JxCharacterProfBuffInfo BufferClone(JxCharacterProfBuffInfo source)
    {
        // CopyTo fills the new object and the lines below add three more members. A new member has
        // to be covered by one of the two, or copies keep its default.
        var copy = source.CopyTo(new JxCharacterProfBuffInfo());
        copy.m_actionType = source.m_actionType;
        copy.m_maxDurationTurn = source.m_maxDurationTurn;
        copy.m_isAutoClearAfterBattle = source.m_isAutoClearAfterBattle;
        return copy;
    }

    /// <summary>A projectile row with status rows of its own.</summary>
    public static JxCharacterProfBulletInfo BulletClone(JxCharacterProfBulletInfo source)
    {
        var copy = source.CopyTo(new JxCharacterProfBulletInfo());
        copy.m_skillId = source.m_skillId;
        copy.m_skillPower = source.m_skillPower;
        copy.m_isMeeleeAtk = source.m_isMeeleeAtk;
        copy.m_offsetPosList.AddRange(source.m_offsetPosList);
        // Each status row is cloned, since adding the source's rows directly would let a change
        // made through the copy reach the source.
        copy.m_buffInfoList.AddRange(source.m_buffInfoList.Select(BufferClone));
        return copy;
    }

    /// <summary>The seconds that a clip takes at its present speed; 0 when the model lacks it.</summary>
    public static float GetAnimationStateLength(string name, ClipPlayer? animation) =>
        animation.OrNull()?[name] is { Speed: not 0 } clip ? clip.Length / clip.Speed : 0;

    [Unused]
    public static void DelAllChild(SceneObject? parent)
    {
        // Loops over a snapshot, because clearing Parent changes the list of children. A null
        // parent gives an empty loop.
        foreach (var child in parent.OrNull()?.Children.ToList() ?? [])
        {
            child.SetActive(false);
            child.Destroy();
            child.Parent = null;
        }
    }

    /// <summary>Gives every capture ball below an object another texture.</summary>
    public static void ReplacePetball(SceneObject go, string ballResPath)
    {
        if (!BuiltInAssets.Exists(ballResPath) || BuiltInAssets.Load<Texture>(ballResPath) is not { } texture)
            return;
        // The match on the name is case-sensitive, and inactive objects are included.
        foreach (var renderer in go.GetAllInChildren<SurfaceRenderer>(includeInactive: true))
            if (renderer.SharedMaterial.Name is var name && (name.Contains("Qiu") || name.Contains("Ball")))
                renderer.Material.MainTexture = texture;
    }

    /// <summary>Where feeding experience items leads.</summary>
    /// <param name="eatCount">How many items it takes to reach the last level, when some would be left; else 0.</param>
    public static void CalcLvUp(
        IReadOnlyList<int> expList,
        int currLv,
        int currExp,
        int itemCount,
        int expPerItem,
        out int lv,
        out int exp,
        out int eatCount
    )
    {
        (lv, exp, eatCount) = (currLv, currExp, 0);
        // The last entry is never used as a cost. An empty list gives -1, so the call returns its
        // input unchanged.
        var lastLevel = expList.Count - 1;
        if (lv >= lastLevel)
            return;

        // Multiplied as long, so large item counts do not overflow an int.
        var offered = (long)itemCount * expPerItem;
        var remaining = offered;
        for (; lv < lastLevel; lv++, exp = 0)
        {
            var need = expList[lv] - exp;
            // An exact match levels up and leaves exp at 0. With costs 0, 100, 200, 300, level 1
            // and 30 exp, two items of 100 pay 70 and end at level 2 with 130.
            if (remaining < need)
            {
                exp += (int)remaining;
                return;
            }
            remaining -= need;
        }
        // Five such items use 270 of 500 to reach level 3, so eatCount is 3. What remains is
        // counted in experience, not items: three items leave 30 and also give 3.
        if (remaining >= 1)
            eatCount = (int)Math.Ceiling((double)(offered - remaining) / expPerItem);
    }
}
