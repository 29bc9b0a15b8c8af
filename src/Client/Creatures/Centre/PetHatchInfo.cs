namespace Fernreach.Client.Creatures.Centre;

/// <summary>One hatching and its two parents.</summary>
public partial class PetHatchInfo
{
    public long m_Id;
    public int m_HatachState;
    public long m_Time;
    public HatchAttribute? matchPet;
    public HatchAttribute? applicationPet;
}
