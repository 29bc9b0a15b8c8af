/*
 * Reads the prototype of each template, which makes the markup be built, and turns a markup error
 * into a fault so that the remaining templates are still checked.
 */
namespace Fernreach.Dev.Checks;

/// <summary>Builds every template, which verifies its elements, bindings, methods, sprites and texts.</summary>
public sealed class TemplateCheck : IContentCheck
{
    public void Run(CheckReport report)
    {
        foreach (var template in Templates.Paths.Select(Templates.Find))
        {
            try
            {
                _ = template!.Prototype;
                report.Warnings.UnionWith(template.Warnings);
            }
            catch (MarkupException error)
            {
                // An error may lie in another file than the template being built; the message then
                // also names the template that led to it.
                bool isOwn = error.Place.File == template!.Markup.Source.File;
                report.Faults.Add(isOwn ? error.Message : $"{error.Message} (in {template.Markup.Source.File})");
            }
        }
    }
}
