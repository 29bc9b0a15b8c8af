/*
 * Plays each scene script through on paper: it parses the action lines in order and keeps the set
 * of characters present, against which each step is judged. Scenes in the tables whose script file
 * is missing are reported first.
 */
namespace Fernreach.Dev.Checks;

/// <summary>Every line of every scene can be read, and names only characters and effects that are there by then.</summary>
public sealed class SceneScriptCheck : IContentCheck
{
    public void Run(CheckReport report)
    {
        var tables = GameTables.Load(Installation.PackagedFolder);
        var scripts = report.Sources.Files("content/scripts", "*.scene").ToList();
        foreach (
            var row in tables.Tasks.m_DialogueList.Where(row => !scripts.Exists(file => file.Name == row.m_ScriptName))
        )
            report.Faults.Add($"content/tables: scene {row.m_Id} has no script '{row.m_ScriptName}'");

        foreach (var script in scripts)
        {
            // Each script starts afresh with only the player's own side present, and FaultOf
            // changes this set as it goes, so the lines must be checked in file order.
            HashSet<string> cast = [DialogueControl.Self];
            // Lines are numbered before the filter, so that index + 1 is the line's place in the
            // file and not among the actions.
            foreach (
                var (index, line) in script.ReadLines().Index().Where(line => ParseDialogueTxt.IsAction(line.Item))
            )
                if (
                    FaultOf(ParseDialogueTxt.F_GetDialogue(line, null)?.v_Action.FirstOrDefault(), cast, tables) is
                    { } fault
                )
                    report.Faults.Add($"{script.RelativePath}:{index + 1}: {fault}");
        }
    }

    private static string? FaultOf(IActionMode? step, HashSet<string> cast, GameTables tables)
    {
        // The order of the arms matters: an unknown NPC is caught before it can join the cast, so
        // later steps that name it are reported as well. Add and Remove both test and update: a
        // second create without a destroy between them fails, as does a destroy of somebody
        // absent.
        return step switch
        {
            null => "the line cannot be read",
            ActionMode_NPCCreate create when tables.Npc(JxUtils.ParseInt(create.v_NpcName)) == null =>
                $"there is no NPC '{create.v_NpcName}'",
            ActionMode_NPCCreate create => cast.Add(create.v_NpcName) ? null : $"'{create.v_NpcName}' is there already",
            ActionMode_NPCDestroy destroy => cast.Remove(destroy.v_NpcName) ? null : Absent(destroy.v_NpcName),
            ActionMode_NPCMove move => Absent(move.v_NpcName),
            ActionMode_NPCAct act => Absent(act.v_NpcName),
            ActionMode_NPCDialogue talk => Absent(talk.v_NpcName),
            ActionMode_NPCExclamation mark => Absent(mark.v_NpcName),
            ActionMode_CameraBind bind => Absent(bind.v_BindNpcName),
            ActionMode_EffectPlay effect when Templates.Find(effect.v_EffectPath) == null =>
                $"there is no effect '{effect.v_EffectName}'",
            _ => null,
        };

        string? Absent(string name) => cast.Contains(name) ? null : $"'{name}' is not in the scene";
    }
}
