namespace Fernreach.Client.World.Actors;

// The creatures that wander in open grass. Each is named after the id of its card.
public static partial class JxCharacterControllerMgr
{
    private const float RetrySeconds = 0.1f;
    private const string ArrivalEffect = "RB_Eff_SkillEff_CommonSkill_flyawy";

    /// <summary>The head mark and the aura of each kind of notable creature.</summary>
    private static readonly Dictionary<int, (int Mark, string Aura)> Distinctions = new()
    {
        [1] = (9, "RB_Eff_SkillEff_CommonSkill_smallEff"),
        [2] = (8, "RB_Eff_SkillEff_CommonSkill_bigerEff"),
    };

    private static readonly List<SceneObject> m_LastGrassPets = [];
    private static (GrassCardInfoSC? Message, bool IsPending) m_GrassMode;
    private static int m_Time;

    public static GrassCardInfoSC? GetCurrentGrasspetMode() => m_GrassMode.Message;

    /// <summary>Seconds until the creatures change. It runs on below zero.</summary>
    public static int GetReverseTime() => m_Time;

    public static void CreateGrassPet(GrassCardInfoSC mode)
    {
        m_GrassMode = (mode, true);
        JxAppManager.v_Instance.StopRoutine(CountDown);
        if (mode.grassCards is [var first, ..])
        {
            m_Time = first.aliveTime;
            JxAppManager.v_Instance.StartRoutine(CountDown);
        }
        CreateGrassPet();
    }

    /// <summary>Brings the scene into line with the last message, and tries again later for areas that it still lacks.</summary>
    public static void CreateGrassPet()
    {
        if (m_GrassMode is not ({ } message, true))
            return;
        var unclaimed = m_LastGrassPets.FindAll(pet => pet != null);
        m_LastGrassPets.Clear();
        m_GrassMode.IsPending = false;

        // A scene that is about to be replaced would take its creatures with it.
        var scene = JxMainPlayerController.m_finishTransmit ? JxSceneMgr.Instance : null;
        foreach (var card in message.grassCards)
        {
            if (scene?.GetGrassArea(card.grassId)?.Get<Collider>()?.Bounds is not { } area)
                m_GrassMode.IsPending = true;
            else if (Wander(card, area with { Size = area.Size / 2 }, unclaimed) is { } pet)
                m_LastGrassPets.Add(pet);
        }
        unclaimed.ForEach(pet => pet.DestroyNow());

        JxAppManager.v_Instance.StopRoutine(RetryGrassPets);
        if (m_GrassMode.IsPending)
            JxAppManager.v_Instance.StartRoutine(RetryGrassPets);
    }

    public static JxPetController? CreatePetEntity(int petId, Bounds bounds, int effect)
    {
        if (CreatePetEntity(petId, null) is not { } pet)
            return null;
        pet.Object.SetActive(true);
        pet.ShowName();
        pet.F_StartMove(bounds);
        ResourceMgr.CreateEffectByAb(pet.Object, Vector3.Zero, ArrivalEffect);
        if (Distinctions.TryGetValue(effect, out var distinction))
        {
            pet.GetNameController?.ShowHeadTitle(distinction.Mark);
            ResourceMgr.CreateEffectByAb(pet.Object, Vector3.Zero, distinction.Aura);
        }
        else if (effect != 0)
            Log.Error($"There is no grass creature effect {effect}.");
        return pet;
    }

    /// <summary>What the last player's map still lacked is not for the next one's.</summary>
    [ForgetsPlayer]
    private static void ForgetPlayer()
    {
        JxAppManager.v_Instance.StopRoutine(CountDown);
        JxAppManager.v_Instance.StopRoutine(RetryGrassPets);
        (m_GrassMode, m_Time) = (default, 0);
        m_LastGrassPets.Clear();
    }

    private static SceneObject? Wander(GrassCard card, Bounds bounds, List<SceneObject> unclaimed)
    {
        // One that is there already strolls on undisturbed.
        if (unclaimed.Find(pet => pet.Name == $"{card.id}") is { } known)
        {
            unclaimed.Remove(known);
            return known;
        }
        var made = CreatePetEntity(card.cardId, bounds, card.effects)?.Object;
        made?.Name = $"{card.id}";
        made?.Add<GrassPetMode>().v_GrassCard = card;
        return made;
    }

    private static IEnumerator CountDown()
    {
        while (true)
        {
            m_Time--;
            yield return Wait.Seconds(1f);
        }
    }

    private static IEnumerator RetryGrassPets()
    {
        do yield return Wait.Seconds(RetrySeconds);
        while (Scene.Find<AsyncLoadingScene>() != null);
        yield return Wait.Seconds(RetrySeconds);
        CreateGrassPet();
    }
}
