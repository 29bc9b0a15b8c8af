using static Fernreach.Tables.Moves.BuffType;

namespace Fernreach.Client.Battle.Statuses;

public partial class JxCharacterBuffer
{
    private const float StartEffectSeconds = 4;
    private const float EndEffectSeconds = 1;

    // Where on the unit an effect row is anchored, when not at its feet.
    private const int HeadAnchor = 1;
    private const int WaistAnchor = 2;

    private readonly List<SceneObject> m_effectGoList = [];

    /// <summary>Announces the status and puts its icon on the owner's bar.</summary>
    public void ShowBuffText()
    {
        if (m_info.m_isPassive)
            return;
        if (StageStatus.Of(Type) is { } stage)
            AnnounceStage(stage);
        else if (StatusKinds.Of(Type).News is { } key)
            m_owner.TipAlone(key, Math.Abs(m_buffValue));
        if (IsNeedToShow(Type))
            Messenger.Broadcast(JxMacro.CST_BATTLE_UPDATE_SPE_EXC_DEBUFF, m_owner, Type);
    }

    /// <summary>The owner's characteristic may have turned the change round, or doubled it.</summary>
    private void AnnounceStage(StageStatus stage)
    {
        var felt = m_buffValue < 0 ? stage.Lower : stage.Raise;
        if (StatusKinds.Of(felt).News is not { } key)
            return;
        if (_stageChange == 0)
            m_owner.TipAlone($"BATTLE_STAGE_LIMIT_{(int)felt}");
        else
            m_owner.TipAlone(key, Math.Abs(_stageChange));
    }

    /// <summary>Floats the sign of a major status over the owner; the font draws them as the letters a to e.</summary>
    public void ShowBuffHudText(BuffType buffType)
    {
        if (IsExceptionBuffer(buffType))
            m_owner.CurHudText?.ShowCurText($"{(char)('a' + (buffType - Burn))}", 0, BattleFontType.F_OTHER_FONT);
    }

    public void ShowStartEffect()
    {
        if (m_info.m_effectStart is not { } row)
            return;
        var effect = CreateEffect(row, BoneOf(row) ?? m_owner.m_effectRoot);
        if (row.m_anchor == HeadAnchor)
            effect.LocalPosition = AnchorOf(row);
        effect.Destroy(StartEffectSeconds);
    }

    /// <summary>Shows, one after the other, the effects that stay while the status lasts.</summary>
    public IEnumerator ShowInEffect()
    {
        foreach (var row in m_info.m_effectInList)
        {
            yield return Wait.Seconds(row.m_delay);
            if (IsDoomed)
                yield break;
            if (row.m_isMat)
            {
                CoatModel(row.m_path);
                continue;
            }
            var effect = CreateEffect(row, BoneOf(row) ?? m_owner.m_buffEffectRoot);
            effect.LocalPosition = AnchorOf(row);
            m_effectGoList.Add(effect);
        }
    }

    /// <summary>Takes the lasting effects away and, the first time, plays the closing one.</summary>
    public void RemoveBuffEffects()
    {
        JxUtils.DestroyGoList(m_effectGoList);
        m_effectGoList.Clear();
        if (m_info.m_effectOut is not { } row)
            return;
        m_info.m_effectOut = null;
        var effect = CreateEffect(row, m_owner.Object);
        if (!row.m_useDefaultRotate)
            effect.LocalPosition = JxUtils.ParseVector3(row.m_anchorOffset);
        effect.Destroy(EndEffectSeconds);
    }

    private static SceneObject CreateEffect(JxCharacterProfEffectInfo row, SceneObject parent)
    {
        var effect = ResourceMgr.CreateEffectByAb(
            row.m_path.Split('/', StringSplitOptions.RemoveEmptyEntries).LastOrDefault("")
        );
        effect.SetParent(parent, keepWorld: false);
        if (!row.m_useDefaultRotate)
            effect.ResetTransform();
        effect.LocalScale = Vector3.One;
        return effect;
    }

    private SceneObject? BoneOf(JxCharacterProfEffectInfo row) =>
        row.m_boneName == "" ? null : JxUtils.TransformGetChild(m_owner.Object, row.m_boneName);

    private Vector3 AnchorOf(JxCharacterProfEffectInfo row) =>
        JxUtils.ParseVector3(row.m_anchorOffset)
        + Vector3.Up
            * m_owner.m_height
            * row.m_anchor switch
            {
                HeadAnchor => 1,
                WaistAnchor => 0.5f,
                _ => 0,
            };

    /// <summary>Draws the owner's body a second time, in the material of the renderer that a built-in template holds.</summary>
    private void CoatModel(string path)
    {
        if (
            m_owner.m_avatar.GetInChildren<ModelRenderer>() is not { } body
            || ResourceMgr.CreateBuiltIn(path) is not { } coat
        )
            return;
        m_effectGoList.Add(coat);
        coat.AttachTo(body.Object);
        if (coat.Get<ModelRenderer>() is { } renderer)
            (renderer.Model, renderer.Part, renderer.Bones) = (body.Model, body.Part, body.Bones);
    }
}
