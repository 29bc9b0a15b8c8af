namespace Fernreach.Server.Handling;

public static class TypedText
{
    extension(string text)
    {
        /// <summary>The length as the client's input fields count it, in which an emoji is one character.</summary>
        public int TypedLength => text.EnumerateRunes().Count();
    }
}
