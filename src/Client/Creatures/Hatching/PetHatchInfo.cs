namespace Fernreach.Client.Creatures.Hatching;

/// <summary>One entry of hatching with others, or the placeholder of a room without one.</summary>
public sealed class PetHatchInfo
{
    /// <summary>0 in a placeholder.</summary>
    public long m_Id;
    public HatchAttribute? matchPet;
    public HatchAttribute? applicationPet;
    public HatchState m_HatachState = HatchState.Lock;

    private float _endsAt;

    /// <summary>The seconds that are left of waiting or of hatching.</summary>
    public int m_Time => (int)Math.Max(MathF.Ceiling(_endsAt - Clock.RealTime), 0);

    public string TimeText =>
        Localization.Format(
            "NG_Pet_Hatch_Timeformat",
            $"{m_Time / 3600:D2}",
            $"{m_Time / 60 % 60:D2}",
            $"{m_Time % 60:D2}"
        );

    public static PetHatchInfo Of(HatchCard card) =>
        new()
        {
            m_Id = card.hatchId,
            m_HatachState = (HatchState)card.state,
            _endsAt = Clock.RealTime + card.time,
            matchPet = card.fAttr,
            applicationPet = card.mAttr,
        };
}
