/*
 * These enums are the keys by which PlayerInfoPanel finds its objects, labels, hero anchor and
 * sprite in its bound dictionaries.
 */
namespace Fernreach.Client.Social.Profiles;

// The parts of a PlayerInfoPanel, by which its template binds them.
public enum PlayerInfoModuleObjDes
{
    OBJ_Close,
    OBJ_Friends,
    OBJ_PrivateChat,
    /// <summary>
    /// PlayerInfoPanel computes the six places as OBJ_PetPos1 + index, so they must stay
    /// consecutive and in this order.
    /// </summary>
    OBJ_PetPos1,
    OBJ_PetPos2,
    OBJ_PetPos3,
    OBJ_PetPos4,
    OBJ_PetPos5,
    OBJ_PetPos6,
    OBJ_TuJian,
    OBJ_RealPvp,
    OBJ_Gulid,
    OBJ_Black,
    MAX,
}

public enum PlayerInfoModuleLabelDes
{
    LABEL_Name,
    LABEL_Vip,
    LABEL_Lv,
    LABEL_Fright,
    LABEL_MapGet,
    LABEL_ArenaPvpNum,
    LABEL_RealPvpNum,
    LABEL_GulidName,
    MAX,
}

public enum PlayerInfoModuleTransformDes
{
    TRAN_PetPos,
    MAX,
}

public enum PlayerInfoModuleSpriteDes
{
    SPRITE_Icon,
    MAX,
}
