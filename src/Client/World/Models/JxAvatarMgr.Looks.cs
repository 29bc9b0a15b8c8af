/*
 * Dresses a freshly copied model. CreateAvatar calls SetFlashTex for a rare copy, then SetMatData
 * with the scene look, and hangs the effects on last, once the idle clip has been started. The
 * material rows come from m_matDataCntx, which Init reads, while the effect lists come from
 * JxUIDataMgr. A model without a row or an effect list is left as it is.
 */
namespace Fernreach.Client.World.Models;

// The rare colouring, the material table and the effects that some bodies carry.
public sealed partial class JxAvatarMgr
{
    public const int SceneLook = 0;
    public const int WindowLook = 1;
    public const int BattleLook = 2;

    /// <summary>A body holds its rare colouring as its second variant, which this offset picks.</summary>
    private static readonly Vector2 FlashOffset = new(0.5f, 0f);

    /// <summary>The fields of a row of the material table, in their order.</summary>
    private static readonly (string Name, bool IsColor)[] MaterialFields =
    [
        ("_Color1_Offset", false),
        ("_Color2_Offset", false),
        ("_Skin_Color0", true),
        ("_Skin_Color1", true),
        ("_Skin_Color2", true),
        ("_BackLight", true),
        ("_Fresnel_Pow", false),
        ("_Gloss", false),
        ("_Specular", false),
    ];

    /// <summary>
    /// Only parts whose object name ends in "_body" are shifted, by half a texture's width; eyes
    /// and other parts keep their offset.
    /// </summary>
    public void SetFlashTex(SceneObject model)
    {
        foreach (var part in PartsOf(model).Where(part => part.Object.Name.EndsWith("_body", StringComparison.Ordinal)))
            part.Material.TextureOffset = FlashOffset;
    }

    public void SetMatData(string modelName, int isFlash, SceneObject model, int kind)
    {
        // A row must match both the name and the flash value. Having none is normal and is not
        // logged, unlike a malformed row.
        if (m_matDataCntx.m_dataList.Find(row => row.m_modelName == modelName && row.m_flash == isFlash) is not { } row)
            return;
        var text = kind switch
        {
            SceneLook => row.m_sceneData,
            WindowLook => row.m_uiData,
            BattleLook => row.battleData,
            _ => null,
        };
        // A null text gives a null length, which also differs from the field count, so an unknown
        // kind and a wrong number of values both end in the branch below.
        var values = text?.Split('|');
        if (values?.Length != MaterialFields.Length)
        {
            Log.Error(
                values == null
                    ? $"There is no look {kind}."
                    : $"The look of {modelName} has {values.Length} values, not {MaterialFields.Length}."
            );
            return;
        }

        // Values are matched to fields by position alone: the first becomes the float
        // _Color1_Offset, the third the colour _Skin_Color0. Zip would stop silently at the
        // shorter list, which is why the count is checked beforehand. Materials with other shaders
        // are passed over.
        foreach (
            var material in PartsOf(model)
                .Select(part => part.Material)
                .Where(material => material.Shader.Contains("RampAndFresnel"))
        )
        foreach (var ((name, isColor), value) in MaterialFields.Zip(values))
            if (isColor)
                material.SetColor(name, JxUtils.ParseColor(value));
            else
                material.SetFloat(name, JxUtils.ParseFloat(value));
    }

    public JxLocalAvatarBodyEffectInfo? GetAvatarEffectInfo(string modelName) =>
        JxUIDataMgr.Instance.m_ElfCenterInfo.m_avatarEffectInfoList.Find(info => info.m_avatarName == modelName);

    public void CreateAvatarEffect(SceneObject? model, string modelName, bool isUI)
    {
        var effects = AttachEffects(model, modelName, ResourceMgr.CreateEffectByAb);
        // In a window the particles must move with the model.
        if (isUI)
            foreach (var emitter in effects.SelectMany(effect => effect.GetAllInChildren<ParticleEmitter>(true)))
                emitter.WorldSpace = false;
    }

    public void CreateOpenSceneAvatarEffect(SceneObject? model, string modelName) =>
        AttachEffects(model, modelName, name => ResourceMgr.CreateBuiltIn($"Effects/UI/{name}"));

    /// <summary>
    /// The two callers differ only in how an effect is made from its name. A null model or an
    /// unlisted name yields an empty list, and an effect that cannot be created is skipped while
    /// the rest are still attached.
    /// </summary>
    private List<SceneObject> AttachEffects(SceneObject? model, string modelName, Func<string, SceneObject?> create)
    {
        List<SceneObject> effects = [];
        if (model == null)
            return effects;
        foreach (var entry in GetAvatarEffectInfo(modelName)?.m_infoList ?? [])
            if (create(entry.m_effectName) is { } effect)
            {
                // An effect whose bone is missing hangs on the model itself, so that it ends with it.
                effect.Name = entry.m_effectName;
                effect.SetParent(model.FindDeep(entry.m_boneName) ?? model, false);
                effect.ResetTransform();
                effects.Add(effect);
            }
        return effects;
    }
}
