namespace Fernreach.Client.World.Models;

/// <summary>Builds trainer models for windows.</summary>
public class JxCommonFunctionMgr : JxSingleton<JxCommonFunctionMgr>
{
    private const string DefaultHero = "rbg_hero_rowan";

    /// <summary>An animated trainer under <paramref name="tran"/>; the default hero for no name or "0".</summary>
    public SceneObject? GetPlayerObj(string? objName, SceneObject tran)
    {
        var model = JxEntityAppearence
            .CreateAppearence(objName is null or "" or "0" ? DefaultHero : objName, isUI: true)
            ?.Object;
        if (model == null)
            return null;
        model.Parent = tran;
        (model.LocalPosition, model.LocalScale) = (Vector3.Zero, Vector3.One);
        model.Add<JxUIAvatarAnimation>();
        return model;
    }
}
