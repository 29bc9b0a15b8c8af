/*
 * Parses the document in place, in one pass over the character array that the elements and
 * attributes point into. decodeBytes jumps from one '<' to the next, skips comments, unwraps CDATA
 * and hands each tag to ReadTag, which links elements into the tree and returns the one now open.
 * NULs written over delimiters end the names, values and texts, so a search that stops at NUL must
 * run before its delimiter is overwritten. The searches ending in _s throw when nothing is found,
 * while strpbrk returns None.
 */
namespace Fernreach.Client.Util.Xml;

public sealed partial class XmlTree
{
    private const string CdataStart = "<![CDATA[";
    private const string CdataEnd = "]]>";
    private const string CommentEnd = "-->";
    private const string Blanks = "\b\t\n\f\r ";

    private void decodeBytes()
    {
        XmlTreeElement? parent = null;
        var position = 0;
        while (bytes.AsSpan(position).IndexOf('<') is >= 0 and var offset)
        {
            var start = position + offset;
            if (StartsWith(start, "<!--"))
                position = strstr_s(start, CommentEnd) + CommentEnd.Length;
            else if (StartsWith(start, CdataStart))
                position = UnwrapCdataText(start);
            else
            {
                var end = FindTagEnd(start);
                // The first NUL ends the text before the tag. The second keeps the name and
                // attribute searches inside the tag.
                bytes[start] = bytes[end] = '\0';
                parent = ReadTag(start + 1, end, parent);
                position = end + 1;
            }
        }
    }

    /// <summary>Removes the markers of a CDATA section from an element's text and pads the text with blanks.</summary>
    /// <returns>The position just after the section's content.</returns>
    private int UnwrapCdataText(int start)
    {
        var end = strstr_s(start, CdataEnd);
        var nextTag = strstr_s(end, "<");
        // Adjacent sections count as the same text. Stopping at the next one would leave the
        // padding between their contents.
        while (StartsWith(nextTag, CdataStart))
            nextTag = strstr_s(strstr_s(nextTag, CdataEnd), "<");

        var text = bytes.AsSpan(start..nextTag);
        // The end marker goes first, because its offset still counts the start marker. For
        // "<![CDATA[ab]]>cd<", the cuts at 11 and then 0 leave "abcd" and 12 blanks; the method
        // returns start + 2, so a '<' within the content is not scanned as a tag.
        Cut(text, end - start, CdataEnd.Length, ' ');
        Cut(text, 0, CdataStart.Length, ' ');
        return end - CdataStart.Length;
    }

    /// <summary>
    /// Skips CDATA sections in attribute values, so that a '&gt;' inside one does not end the tag.
    /// </summary>
    private int FindTagEnd(int start)
    {
        var end = strpbrk_s(start + 1, "<>");
        while (StartsWith(end, CdataStart))
            end = strpbrk_s(strstr_s(end, CdataEnd) + CdataEnd.Length, "<>");
        return end;
    }

    /// <returns>The element that is open after this tag.</returns>
    private XmlTreeElement? ReadTag(int name, int end, XmlTreeElement? parent)
    {
        if (bytes[name] is '?' or '!')
            return parent;
        // A closing tag's name is not compared: it closes whichever element is open, and does
        // nothing when none is.
        if (bytes[name] == '/')
        {
            // An element with children has no text of its own.
            parent?.parentElement?.text = None;
            return parent?.parentElement;
        }

        var element = new XmlTreeElement { name = name };
        rootXMLElement ??= element;
        if (parent != null)
            Append(parent, element);

        // Must be read before the name is terminated: in "<br/>" the NUL after the name overwrites
        // the slash.
        var closesItself = bytes[end - 1] == '/';
        if (Run(name).IndexOfAny(Blanks + "/") is >= 0 and var nameLength)
        {
            bytes[name + nameLength] = '\0';
            ReadAttributes(element, name + nameLength + 1, end);
        }
        if (closesItself)
            return parent;
        if (!StartsWith(end + 1, ">"))
            element.text = end + 1;
        return element;
    }

    /// <summary>
    /// currentChild is the last child so far, so it has to be linked to the new one before it is
    /// replaced.
    /// </summary>
    private static void Append(XmlTreeElement parent, XmlTreeElement child)
    {
        parent.firstChild ??= child;
        parent.currentChild?.nextSibling = child;
        child.previousSibling = parent.currentChild;
        child.parentElement = parent;
        parent.currentChild = child;
        parent.text = None;
    }

    /// <summary>
    /// Reads quoted pairs until the tag ends. In &lt;a b="1"&gt; with '&lt;' at 0, the name is at
    /// 3, its end at 4, the quotes at 5 and 7 and the value at 6. When a part is missing, reading
    /// stops and the attributes found so far remain.
    /// </summary>
    private void ReadAttributes(XmlTreeElement element, int position, int tagEnd)
    {
        XmlTreeAttribute? last = null;
        while (position < tagEnd)
        {
            if (Blanks.Contains(bytes[position]))
            {
                position++;
                continue;
            }

            var nameEnd = strpbrk(position + 1, Blanks + "=");
            var opening = nameEnd == None ? None : strpbrk(nameEnd + 1, "\"'");
            var closing = opening == None ? None : FindClosingQuote(opening);
            if (closing == None)
                return;
            bytes[nameEnd] = bytes[closing] = '\0';
            // Needs the NUL just written over the closing quote, which bounds the value's run.
            UnwrapCdataValue(opening + 1);

            var attribute = new XmlTreeAttribute { name = position, value = opening + 1 };
            element.firstAttribute ??= attribute;
            last?.next = attribute;
            last = attribute;
            position = closing + 1;
        }
    }

    /// <summary>
    /// Only the same kind of quote closes the value, and quotes inside a CDATA section are passed
    /// over.
    /// </summary>
    private int FindClosingQuote(int opening)
    {
        for (var position = opening + 1; bytes[position] != '\0'; position++)
        {
            if (bytes[position] == bytes[opening])
                return position;
            if (StartsWith(position, CdataStart))
                position = strstr_s(position, CdataEnd);
        }
        return None;
    }

    /// <summary>
    /// Padding with NULs shortens the run at each cut, so Run is called again each time.
    /// "&lt;![CDATA[x]]&gt;y" becomes "x]]&gt;y" and then "xy"; the position moves past "x" so that
    /// unwrapped content is not searched again.
    /// </summary>
    private void UnwrapCdataValue(int value)
    {
        while (Run(value).IndexOf(CdataStart) is >= 0 and var offset)
        {
            value += offset;
            Cut(Run(value), 0, CdataStart.Length, '\0');
            var length = strstr_s(value, CdataEnd) - value;
            Cut(Run(value), length, CdataEnd.Length, '\0');
            value += length;
        }
    }

    /// <summary>Takes characters out of a run by moving the rest left, and pads the freed end.</summary>
    private static void Cut(Span<char> run, int at, int length, char padding)
    {
        // CopyTo handles the overlap. Cutting 2 at 2 from "abXYcd" gives "abcd" and two padding
        // characters.
        run[(at + length)..].CopyTo(run[at..]);
        run[^length..].Fill(padding);
    }

    private bool StartsWith(int position, string text) => bytes.AsSpan(position).StartsWith(text);

    /// <summary>The position of the first of those characters before the next NUL.</summary>
    private int strpbrk(int position, string characters)
    {
        for (; position < bytes.Length && bytes[position] != '\0'; position++)
            if (characters.Contains(bytes[position]))
                return position;
        return None;
    }

    private int strpbrk_s(int position, string characters) =>
        strpbrk(position, characters) is not None and var found ? found : throw NotFound(characters);

    /// <summary>
    /// Unlike strpbrk, this search runs past NULs to the end of the array.
    /// </summary>
    private int strstr_s(int position, string text) =>
        bytes.AsSpan(position).IndexOf(text) is >= 0 and var offset ? position + offset : throw NotFound(text);

    private static XmlTreeException NotFound(string text) => new(text + " not found, but should be");
}
