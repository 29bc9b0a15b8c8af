/*
 * Builds the scene objects of one battle unit: a container that carries the entity component, with
 * a floating text and the avatar model beneath it. CreateCharacter does the work and has
 * CreateFloatingText make the text, which SetHUDText then places anew when IsMultyPvp holds. That
 * check reads the launch record of the shared instance, so the record must be set before a unit is
 * built.
 */
namespace Fernreach.Client.Battle.Control;

public partial class JxBattleDataMgr
{
    private const string UnitScript = "QZ_Common_Range";
    private const float BossScale = 1.5f;

    // Among more than two sides, floating texts start this high and this far towards the camera.
    private const float TextHeight = 1.2f,
        TextLead = 2.5f;

    /// <summary>Builds the objects of a unit. It comes back inactive and has no battle data yet.</summary>
    public static JxCharacterEntity? CreateCharacter(
        int index,
        string name,
        string? scriptName,
        CampType camp,
        SceneObject parent,
        int isFlash,
        float scaleFactor = 1
    )
    {
        // The script is checked before anything is created, so a null result leaves no objects
        // behind in the scene.
        if (scriptName != UnitScript)
        {
            Log.Warning($"A creature cannot be made with the script {scriptName}.");
            return null;
        }
        bool isPlayers = camp == CampType.E_PLAYER;
        var container = ResourceMgr.CreateUiPrefab("CharacterContainer")!;
        container.AttachTo(parent);
        container.LocalScale = new(scaleFactor);
        container.Name = name;
        var unit = container.Add<JxCommonRangeEntity>();
        unit.CurHudText = CreateFloatingText(container, isPlayers);

        var model = JxAvatarMgr.SharedInstance.CreateAvatar(name, isFlash, true)!;
        model.Name = name;
        model.AttachTo(container);
        // The extra scale of 1.5 goes to the names in ScaledBosses; UnscaledBoss is not among them
        // and gets null.
        StagePresence.Add(model, isPlayers, scaleFactor, IsBossNeedScale(name) ? BossScale : null);
        model.EulerAngles = new(0, isPlayers ? -90 : 90, 0);
        unit.m_avatar = unit.m_RealAvatar = model;
        unit.m_characterName = name;
        unit.m_standPos = index;
        container.LocalPosition = unit.m_prepareCombatPos = new(isPlayers ? -4 : 4, 0.01f, 0);
        // This has to follow the attaching of text and model, or the recursion would miss them.
        container.SetLayerRecursively(parent.Layer);
        container.SetActive(false);
        return unit;
    }

    /// <summary>
    /// Without a camera the text keeps the place and rotation it has. With a camera whose forward
    /// is (0, 0, 1), the anchor moves to (0, 1.2, -2.5), which is up and towards the viewer.
    /// </summary>
    public static void SetHUDText(SceneObject someShow, SceneObject hpTextObj)
    {
        if (JxRoyalPvpTool.F_GetCamera() is not { } camera)
            return;
        hpTextObj.Rotation = Quaternion.LookRotation(camera.Object.Forward);
        someShow.LocalPosition = TextHeight * Vector3.Up - TextLead * camera.Object.Forward;
    }

    private static JxBattleHudText CreateFloatingText(SceneObject container, bool isPlayers)
    {
        var anchor = new SceneObject("SomeShow", container)
        {
            LocalScale = new(0.01f),
            LocalPosition = isPlayers ? new(-1.48f, 1.75f, -1.2f) : new(-4.5f, 2.15f, -1.9f),
        };
        var text = ResourceMgr.CreateUiPrefab<JxBattleHudText>("BattleHudText", anchor);

        // The enemy stands further from the camera.
        if (isPlayers && !SharedInstance.IsMultyPvp())
            text.SetFontSize(13, 18, 0.2f, 20);
        else
            text.SetFontSize(21, 30, 0.5f, 33);
        if (JxMainCameraController.self != null)
            text.Object.Rotation = Quaternion.LookRotation(JxMainCameraController.self.m_mainCamera.Object.Forward);
        // Comes last because it replaces the anchor position and the rotation set above.
        if (SharedInstance.IsMultyPvp())
            SetHUDText(anchor, text.Object);
        return text;
    }
}
