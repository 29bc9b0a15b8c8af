/*
 * Answers a call for the learning machine with Pending.Feature.
 */
namespace Fernreach.Client.Creatures.Skills;

/// <summary>The learning machine.</summary>
public class JxLearningMachineNew : Component
{
    public static void Create(int guideType) => Pending.Feature();
}
