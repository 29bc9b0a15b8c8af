namespace Fernreach.Client.Data.Holders;

/// <summary>An unlock condition's id, and the account level that it asks for.</summary>
public sealed record ActivityunlockXml(int XnlDate_1, int XnlDate_2);

/// <summary>A function's name, opening level, id and opening task.</summary>
public sealed record SystemActiveXml(string XnlDate_1, int XnlDate_2, int XnlDate_3, int XnlDate_4 = 0);

/// <inheritdoc cref="JxCharacterSkinData"/>
public sealed record CharacterSkinXml(
    int m_SkinId,
    string m_SkinName,
    int m_SkinOrder,
    string m_SkinResource,
    int m_SkinUnlockCodition
);

/// <inheritdoc cref="JxSkinConditionData"/>
public sealed record SkinConditionXml(
    int m_UnlockId,
    int m_conditionType,
    int m_specialCost,
    int m_item1Cost,
    int m_item1Number,
    int m_item2Cost,
    int m_item2Number
);
