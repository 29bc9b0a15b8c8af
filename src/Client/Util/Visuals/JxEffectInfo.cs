namespace Fernreach.Client.Util.Visuals;

/// <summary>An effect of a battle profile, under the name by which effects know it.</summary>
public class JxEffectInfo : JxCharacterProfEffectInfo;
