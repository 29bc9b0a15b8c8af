namespace Fernreach.Client.Battle.Control;

public partial class JxBattleDataMgr
{
    private const string UnitScript = "QZ_Common_Range";
    private const float BossScale = 1.5f;

    // Where the floating texts start in battles of more than two sides, by seat; the first serves any other seat.
    private static readonly Vector3[] RoyalTextAnchors =
    [
        new(-1f, 1.5f, -2.5f),
        new(-1.9f, 1.8f, -2.5f),
        new(-4.5f, 2.5f, -2.5f),
        new(-2.3f, 1.5f, -2.5f),
    ];
    private static readonly Vector3[] TeamTextAnchors =
    [
        new(0.7f, 2.32f, -0.98f),
        new(1.79f, 3.38f, -2.53f),
        new(1.42f, 2.2f, -0.9f),
        new(-0.5f, 2.57f, -0.13f),
    ];

    /// <summary>Builds the objects of a unit. It comes back inactive and has no battle data yet.</summary>
    public static JxCharacterEntity? CreateCharacter(
        int index,
        string name,
        string? scriptName,
        CampType camp,
        SceneObject parent,
        int isFlash,
        int posIndex = 0,
        float scaleFactor = 1
    )
    {
        if (scriptName != UnitScript)
        {
            Log.Warning($"Add entity script failed, not exist, name={scriptName}");
            return null;
        }
        bool isPlayers = camp == CampType.E_PLAYER;
        var container = ResourceMgr.CreateUiPrefab("CharacterContainer")!;
        container.AttachTo(parent);
        container.LocalScale = new(scaleFactor);
        container.Name = name;
        var unit = container.Add<JxCommonRangeEntity>();
        unit.CurHudText = CreateFloatingText(container, isPlayers, posIndex);

        var model = JxAvatarMgr.SharedInstance.CreateAvatar(name, isFlash, true)!;
        model.Name = name;
        model.AttachTo(container);
        StagePresence.Add(model, isPlayers, scaleFactor, IsBossNeedScale(name) ? BossScale : null);
        model.EulerAngles = new(0, isPlayers ? -90 : 90, 0);
        unit.m_avatar = unit.m_RealAvatar = model;
        unit.m_characterName = name;
        unit.m_standPos = index;
        container.LocalPosition = unit.m_prepareCombatPos = new(isPlayers ? -4 : 4, 0.01f, 0);
        container.SetLayerRecursively(parent.Layer);
        container.SetActive(false);
        return unit;
    }

    public static void SetHUDText(SceneObject someShow, SceneObject hpTextObj, int posIndex)
    {
        if (JxRoyalPvpTool.F_GetCamera() is { } camera)
            hpTextObj.Rotation = Quaternion.LookRotation(camera.Object.Forward);
        if (!SharedInstance.IsMultyPvp())
            return;
        var anchors = SharedInstance.IsRoyalPvp() ? RoyalTextAnchors : TeamTextAnchors;
        someShow.LocalPosition = anchors[posIndex is >= 1 and <= 3 ? posIndex : 0];
    }

    private static JxBattleHudText CreateFloatingText(SceneObject container, bool isPlayers, int posIndex)
    {
        var anchor = new SceneObject("SomeShow", container)
        {
            LocalScale = new(0.01f),
            LocalPosition = isPlayers ? new(-1.48f, 1.75f, -1.2f) : new(-4.5f, 2.15f, -1.9f),
        };
        var text = ResourceMgr.CreateUiPrefab<JxBattleHudText>("BattleHudText", anchor);

        // The enemy stands further from the camera.
        if (isPlayers)
            text.SetFontSize(13, 18, 0.2f, 20);
        else
            text.SetFontSize(21, 30, 0.5f, 33);
        if (JxMainCameraController.self != null)
            text.Object.Rotation = Quaternion.LookRotation(JxMainCameraController.self.m_mainCamera.Object.Forward);
        if (SharedInstance.IsMultyPvp())
            SetHUDText(anchor, text.Object, posIndex);
        return text;
    }
}
