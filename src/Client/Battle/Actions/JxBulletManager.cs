namespace Fernreach.Client.Battle.Actions;

/// <summary>Puts projectiles into the arena.</summary>
public static class JxBulletManager
{
    private const string Template = "Bullets/NoneSolidBullet";

    /// <summary>Every straight flight takes about 0.3 s, whatever its length.</summary>
    private const float FlightsPerSecond = 3.33f;

    /// <param name="effect">What the projectile looks like; without one it is invisible.</param>
    public static SceneObject CreateBullet(SceneObject? effect, Vector3 start, JxBullet.Info info)
    {
        var bullet = ResourceMgr.CreateBuiltIn(Template)!;
        bullet.Parent = info.m_targetEntity.Object.Parent;
        bullet.LocalPosition = start;
        if (Vector3.Distance(start, info.m_targetPos) is not 0 and var distance)
            info.m_speed = distance * FlightsPerSecond;
        bullet.Require<JxBullet>().SetInfo(info);

        if (info.m_colliderSize != "")
            bullet.Require<BoxCollider>().Size =
                JxUtils.ParseVector3(info.m_colliderSize) is var size && size != Vector3.Zero ? size : Vector3.One;
        if (effect == null)
            return bullet;

        effect.Parent = bullet;
        effect.LocalPosition = Vector3.Zero;
        effect.SetActive(true);
        if (info.m_isLookAtTarget && start != info.m_targetPos)
        {
            bullet.Rotation = Quaternion.FromTo(Vector3.Forward, info.m_targetPos - start);
            bullet.LocalEulerAngles = new Vector3(0, 0, -bullet.LocalEulerAngles.Z);
        }
        return bullet;
    }

    /// <summary>The offset that a list gives one model; zero when it gives none.</summary>
    public static Vector3 GetBulletOffset(string modelName, List<JxCharacterEffectPositionInfo> offsets) =>
        JxUtils.PbVector3ToVector3(offsets.Find(offset => offset.m_characterName == modelName)?.m_position);
}
