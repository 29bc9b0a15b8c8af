/*
 * Checks XmlTree by parsing short documents and comparing a compact description of the result, or
 * the message of the exception when an end is missing. Describe walks the tree through the XmlTree
 * object, which supplies names and values for its elements and attributes. The class has no engine
 * base because parsing needs none.
 */
namespace Fernreach.Client.Tests.Util;

public sealed class XmlTreeTests
{
    /// <summary>
    /// Comments between elements are skipped, but inside text they stay as written, as do entities
    /// such as &amp;amp;. CDATA sections lose their markers and join the text around them; inside
    /// an attribute they may even hold the closing quote. Reading stops after the first root, so
    /// the trailing b is ignored.
    /// </summary>
    [Theory]
    [InlineData(
        "<?xml v='1'?><r a='1' b=\"x y\"> <i id='7'/><!-- <no/> --><i id='8'>  hi  </i></r>",
        "r a=1 b=x y [i id=7 '', i id=8 'hi']"
    )]
    [InlineData("<a x=1 y='2'/>", "a x=2 ''")]
    [InlineData("<a\n\tx='1/2'\n/>", "a x=1/2 ''")]
    [InlineData("<a>t<![CDATA[<b>]]>u<![CDATA[&]]></a>", "a 't<b>u&'")]
    [InlineData("<a x='l<![CDATA['>]]>r'></a>", "a x=l'>r ''")]
    [InlineData("<a>t<!--c-->&amp;</a><b/>", "a 't<!--c-->&amp;'")]
    public void Documents_are_read(string document, string expected)
    {
        var xml = new XmlTree(document);
        Assert.Equal(expected, Describe(xml.GetRootXMLElement()!));

        string Describe(XmlTreeElement element)
        {
            var text = xml.elementName(element);
            for (var attribute = element.firstAttribute; attribute != null; attribute = attribute.next)
                text += $" {xml.attributeName(attribute)}={xml.attributeValue(attribute)}";
            // Text is described just for elements without children, and children just if they are
            // named i, so new cases must keep to that.
            return element.firstChild == null
                ? $"{text} '{xml.textForElement(element)}'"
                : $"{text} [{string.Join(", ", xml.ChildrenFrom("i", element).Select(Describe))}]";
        }
    }

    /// <summary>
    /// The message names the mark that was searched for in vain, not the element left open.
    /// </summary>
    [Theory]
    [InlineData("<a><!-- open", "-->")]
    [InlineData("<a><![CDATA[open", "]]>")]
    [InlineData("<a><![CDATA[x]]>y", "<")]
    [InlineData("<a", "<>")]
    public void A_missing_end_is_named(string document, string end) =>
        Assert.Equal(
            end + " not found, but should be",
            Assert.Throws<XmlTreeException>(() => new XmlTree(document)).Message
        );
}
