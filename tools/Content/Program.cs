if (args is not [var repository, var output])
{
    Console.Error.WriteLine("usage: Fernreach.Content REPOSITORY OUTPUT");
    return 2;
}

output = Path.TrimEndingDirectorySeparator(Path.GetFullPath(output));
var cache = Environment.GetEnvironmentVariable("FERNREACH_CONTENT_CACHE") ?? output + "-cache";
var compiler = new ContentCompiler(new SourceTree(Path.GetFullPath(repository)), output, cache, Console.Out);
var errors = compiler.Compile(ContentCompiler.FindSteps());
errors.ForEach(Console.Error.WriteLine);
return errors.Count == 0 ? 0 : 1;
