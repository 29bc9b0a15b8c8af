namespace Fernreach.Server.Handling;

/// <summary>Ends a request with an error reply that shows <paramref name="text"/>, and undoes all that the request did.</summary>
public sealed class Refusal(string text, int code = 0) : Exception(text)
{
    public int Code => code;
}
