/*
 * Wraps runes in their given order; each call builds new entries, so marks set on earlier ones are
 * not carried over.
 */
namespace Fernreach.Client.Items.Runes;

/// <summary>Turns the server's runes into entries.</summary>
public static class EndeavorData
{
    public static JxLocalRuneSys Table => JxLocalDataMgr.Instance.v_LocalRuneSys;

    public static List<EndeavorItemMode> F_TransformData(List<Rune> runes) =>
        runes.ConvertAll(rune => new EndeavorItemMode(rune));

    public static List<EndeavorItemMode> F_GetWaarData(Card card) => F_TransformData(card.runes);
}
