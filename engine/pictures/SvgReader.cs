/*
 * Turns SVG text into an SvgFile in one pass over a forward-only XmlReader. ReadFile takes the
 * page from the root, then ReadChildren, ReadElement and ReadDrawn call each other down the tree
 * and fill the element lists and the tables of names. All of them share the reader's position:
 * attributes are read first, then the reader goes back to the element, then its content follows.
 * Names of gradients, clips and repeated elements stay text until SvgPen looks them up, so they
 * may stand later in the file than their use.
 */
using System.Globalization;
using System.Xml;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Reads the few elements and attributes that the game's pictures are made of. Whatever else stands in a file is
/// named in the log, since it would not be seen in the game.
/// </summary>
sealed class SvgReader
{
    /// <summary>
    /// A file with a DOCTYPE throws, and nothing outside the stream is loaded.
    /// </summary>
    static readonly XmlReaderSettings settings = new()
    {
        IgnoreComments = true,
        IgnoreWhitespace = true,
        IgnoreProcessingInstructions = true,
        DtdProcessing = DtdProcessing.Prohibit,
        XmlResolver = null,
    };

    readonly XmlReader xml;
    readonly SvgFile file;

    SvgReader(XmlReader xml, SvgFile file) => (this.xml, this.file) = (xml, file);

    /// <summary>Throws if this is no picture.</summary>
    public static SvgFile Read(Stream stream, string name)
    {
        // Broken XML throws in the middle of reading, so no half-read file is returned.
        using var xml = XmlReader.Create(stream, settings);
        var file = new SvgFile(name);
        new SvgReader(xml, file).ReadFile();
        return file;
    }

    void ReadFile()
    {
        xml.MoveToContent();
        if (xml.LocalName != "svg") throw new XmlException($"{file.Name} is no picture, it begins with <{xml.LocalName}>");
        float[] box = Numbers(xml.GetAttribute("viewBox") ?? "");
        // "-80 -80 160 160" gives a page from -80 to 80 both ways. Without four numbers the page
        // stays empty.
        if (box.Length == 4) file.Page = SKRect.Create(box[0], box[1], box[2], box[3]);
        ReadChildren(file.Root);
    }

    void ReadChildren(SvgElement group) => Inside(() => ReadElement(group));

    /// <summary>Goes from an opening tag to its closing one and stops at every element between.</summary>
    void Inside(Action read)
    {
        // An empty element has no closing tag. The first Read below would already take the next
        // sibling, which would then be lost.
        if (xml.IsEmptyElement) return;
        int depth = xml.Depth;
        // A nested element reads its own content and stops at its closing tag, which is as deep as
        // its opening one, so this loop goes on with the next sibling.
        while (xml.Read() && xml.Depth > depth)
            if (xml.NodeType == XmlNodeType.Element) read();
    }

    void ReadElement(SvgElement group)
    {
        switch (xml.LocalName)
        {
            case "g" or "path" or "rect" or "circle" or "ellipse" or "use":
                // The order of the file is kept, as SvgPen paints children in this order, back to
                // front.
                group.Children.Add(ReadDrawn());
                break;
            case "defs":
                var kept = new SvgElement(); // not drawn where it stands, only found by name
                ReadChildren(kept);
                // Gradients and clips inside were already stored under their names while the
                // children were read; only drawable elements are left to add.
                file.Repeats.AddRange(kept.Children);
                break;
            case "clipPath":
                var clip = new SvgElement();
                // The last clip of a name wins, as with gradients, while of elements with the same
                // id the first one stays.
                file.Clips[xml.GetAttribute("id") ?? ""] = clip;
                ReadChildren(clip);
                break;
            case "linearGradient" or "radialGradient":
                ReadGradient();
                break;
            default:
                Complain($"<{xml.LocalName}>");
                // Reads past the content, or its elements would be taken for children of the group
                // around it.
                Inside(() => { });
                break;
        }
    }

    /// <summary>
    /// Attributes may come in any order, so the values are collected first and the shape is built
    /// from them afterwards.
    /// </summary>
    SvgElement ReadDrawn()
    {
        var element = new SvgElement();
        string kind = xml.LocalName;
        SvgStyle style = new();
        string? outline = null;
        float x = 0, y = 0, width = 0, height = 0, rx = 0, ry = 0;
        bool evenOdd = false, styled = false;

        while (xml.MoveToNextAttribute())
        {
            string value = xml.Value;
            switch (xml.LocalName)
            {
                case "id": element.Id = value; break;
                // "#wheel" becomes "wheel", the form in which ids are stored. The local name also
                // matches xlink:href.
                case "href": element.Uses = value.TrimStart('#'); break;
                case "display": element.Hidden = value == "none"; break;
                case "transform": element.Transform = ReadTransform(value); break;
                case "opacity": element.Opacity = Number(value); break;
                case "clip-path": element.Clip = Reference(value); break;

                case "d": outline = value; break;
                case "x" or "cx": x = Number(value); break;
                case "y" or "cy": y = Number(value); break;
                case "width": width = Number(value); break;
                case "height": height = Number(value); break;
                case "r": rx = ry = Number(value); break;
                case "rx": rx = Number(value); break;
                case "ry": ry = Number(value); break;
                case "fill-rule" or "clip-rule": evenOdd |= value == "evenodd"; break;

                default: styled |= ReadStyle(style, xml.LocalName, value); break;
            }
        }
        // On an attribute the reader reports another depth and no empty element, so Inside would
        // go wrong without this step.
        xml.MoveToElement();
        // Style stays null if the element sets nothing, and SvgPen then passes on the style around
        // it unchanged.
        if (styled) element.Style = style;
        if (element.Id != null) file.Elements.TryAdd(element.Id, element);

        // A circle at 26/12 with radius 8 becomes the box from 18/4 to 34/20. Groups and repeats
        // get no path, which is how SvgPen tells them from shapes.
        element.Path = kind switch
        {
            "path" => SKPath.ParseSvgPathData(outline) ?? throw new XmlException($"{file.Name}: no outline is \"{outline}\""),
            "rect" => Rectangle(SKRect.Create(x, y, width, height), rx, ry),
            "circle" or "ellipse" => Oval(new SKRect(x - rx, y - ry, x + rx, y + ry)),
            _ => null,
        };
        if (element.Path != null && evenOdd) element.Path.FillType = SKPathFillType.EvenOdd;

        // Needed for shapes too: it moves the reader to the closing tag, although SvgPen draws no
        // children of a shape.
        ReadChildren(element);
        return element;
    }

    /// <summary>
    /// Tells whether the attribute was a style, so that an unknown one alone does not give the
    /// element a style of its own.
    /// </summary>
    bool ReadStyle(SvgStyle style, string attribute, string value)
    {
        switch (attribute)
        {
            case "fill": style.Fill = Paint(value); return true;
            case "fill-opacity": style.FillOpacity = Number(value); return true;
            case "stroke": style.Stroke = Paint(value); return true;
            case "stroke-width": style.StrokeWidth = Number(value); return true;
            // "none" becomes an empty list, which SvgPen draws as a solid line.
            case "stroke-dasharray": style.Dashes = value == "none" ? [] : Numbers(value); return true;
            case "stroke-dashoffset": style.DashOffset = Number(value); return true;
            case "stroke-linecap":
                style.Cap = value switch { "round" => SKStrokeCap.Round, "square" => SKStrokeCap.Square, _ => SKStrokeCap.Butt };
                return true;
            case "stroke-linejoin":
                style.Join = value switch { "round" => SKStrokeJoin.Round, "bevel" => SKStrokeJoin.Bevel, _ => SKStrokeJoin.Miter };
                return true;
            default:
                Complain(attribute);
                return false;
        }
    }

    void ReadGradient()
    {
        bool round = xml.LocalName == "radialGradient";
        // Without other numbers a line runs from the left edge to the right, and a round gradient
        // reaches from the middle to the edges, all in parts of the shape.
        var gradient = new SvgGradient { To = new(1, 0) };
        if (round) (gradient.From, gradient.Radius) = (new(0.5f, 0.5f), 0.5f);
        while (xml.MoveToNextAttribute())
        {
            string value = xml.Value;
            switch (xml.LocalName)
            {
                case "id": file.Gradients[value] = gradient; break;
                case "x1" or "cx": gradient.From.X = Number(value); break;
                case "y1" or "cy": gradient.From.Y = Number(value); break;
                case "x2": gradient.To.X = Number(value); break;
                case "y2": gradient.To.Y = Number(value); break;
                case "r": gradient.Radius = Number(value); break;
                case "gradientUnits": gradient.InPixels = value == "userSpaceOnUse"; break;
                default: Complain(xml.LocalName); break;
            }
        }
        xml.MoveToElement();
        Inside(() =>
        {
            // Offsets are plain numbers such as 0.5; "50%" throws. Every stop adds one offset and
            // one colour, which keeps the two lists equally long.
            gradient.Offsets.Add(Number(xml.GetAttribute("offset") ?? "0"));
            float opacity = Number(xml.GetAttribute("stop-opacity") ?? "1");
            gradient.Colours.Add(Colour(xml.GetAttribute("stop-color") ?? "#000").WithAlpha((byte)MathF.Round(opacity * 255)));
        });
    }

    /// <summary>
    /// The last step acts on the shape first. In "translate(10 20) scale(2)" the point 1/1 becomes
    /// 2/2 and then 12/22. An unknown step is logged and left out, the others still count.
    /// </summary>
    SKMatrix ReadTransform(string text)
    {
        var all = SKMatrix.Identity;
        foreach (string step in text.Split(')', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = step.Split('(');
            float[] n = parts.Length == 2 ? Numbers(parts[1]) : [];
            SKMatrix? next = (parts[0].Trim(' ', ','), n.Length) switch
            {
                ("translate", 1) => SKMatrix.CreateTranslation(n[0], 0),
                ("translate", 2) => SKMatrix.CreateTranslation(n[0], n[1]),
                ("scale", 1) => SKMatrix.CreateScale(n[0], n[0]),
                ("scale", 2) => SKMatrix.CreateScale(n[0], n[1]),
                ("rotate", 1) => SKMatrix.CreateRotationDegrees(n[0]),
                ("rotate", 3) => SKMatrix.CreateRotationDegrees(n[0], n[1], n[2]),
                _ => null,
            };
            if (next is { } matrix) all = all.PreConcat(matrix);
            else Complain($"transform \"{step})\"");
        }
        return all;
    }

    static SKPath Rectangle(SKRect rect, float rx, float ry)
    {
        // One radius alone counts for both directions. Neither may exceed half the side: 100 on a
        // width of 140 becomes 70.
        if (rx == 0) rx = ry;
        if (ry == 0) ry = rx;
        using var round = new SKRoundRect(rect, Math.Min(rx, rect.Width / 2), Math.Min(ry, rect.Height / 2));
        using var path = new SKPathBuilder();
        path.AddRoundRect(round, SKPathDirection.Clockwise, 0); // dashes begin at the upper left
        return path.Detach();
    }

    /// <summary>
    /// Added as an oval and not as curves, because SvgGroup.Circles finds joints and wheels by
    /// IsOval.
    /// </summary>
    static SKPath Oval(SKRect rect)
    {
        using var path = new SKPathBuilder();
        path.AddOval(rect, SKPathDirection.Clockwise);
        return path.Detach();
    }

    /// <summary>
    /// "none" is asked first, since Colour would log it as unknown and give black.
    /// </summary>
    SvgPaint Paint(string text) =>
        text == "none" ? SvgPaint.None : Reference(text) is { } gradient ? new(SKColors.Black, gradient) : new(Colour(text));

    /// <summary>
    /// An unknown colour does not stop the reading; it is logged and painted black.
    /// </summary>
    SKColor Colour(string text)
    {
        if (SKColor.TryParse(text, out var colour)) return colour;
        Complain($"colour \"{text}\"");
        return SKColors.Black;
    }

    /// <summary>The name in "url(#name)".</summary>
    static string? Reference(string text) => text.StartsWith("url(#") ? text[5..].TrimEnd(')') : null;

    /// <summary>
    /// Always a decimal point, whatever the language of the computer. Units such as "10px" throw,
    /// and then the whole file fails.
    /// </summary>
    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// Numbers need a blank, comma, tab or line break between them: "10-20" throws. Empty text
    /// gives an empty array.
    /// </summary>
    static float[] Numbers(string text) =>
        [.. text.Split([' ', ',', '\n', '\t'], StringSplitOptions.RemoveEmptyEntries).Select(Number)];

    void Complain(string what) => Log.Once($"{file.Name}: pictures cannot have {what}, it is left out");
}
