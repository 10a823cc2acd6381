/*
 * Turns XML elements into dormant scene objects, for templates and for scenes. ReadObject and
 * ReadContent go down the elements, create or nest objects, set their attributes at once and queue
 * a Filling for each component. Fill reads the components' fields only when the whole tree stands.
 * Nest puts a copy of a template into the tree; if another reader is still filling that template,
 * the shared Unfinished leads to the fillings it has left, and they are queued for the copy as
 * well.
 */
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Builds scene objects from elements: first the whole tree with the templates nested in it, then the components' fields,
/// so that a reference finds what stands further down.
/// </summary>
internal sealed class TreeReader(string source, List<ContentError> errors)
{
    /// <summary>
    /// Keyed by template root, from the moment the root exists until ReadTemplate ends, even by an
    /// exception. Scenes are not entered.
    /// </summary>
    private static readonly Dictionary<SceneObject, TreeReader> Unfinished = [];

    /// <summary>Each builds on those before it, whatever their order in the file.</summary>
    private static readonly string[] RectAttributes = ["pivot", "anchors", "size", "position", "inset"];

    private readonly FieldReader _fields = new(source, errors);
    private readonly Queue<Filling> _fillings = [];
    /// <summary>
    /// While this is false the template's tree is still growing, and a copy would lack parts, so
    /// Nest refuses it.
    /// </summary>
    private bool _isBuilt;

    public static bool IsObject(XElement element) => element.Name.LocalName is "Object" or "Rect";

    /// <summary>Reads a template; <paramref name="register"/> gets its root early, for others that refer back to it.</summary>
    public void ReadTemplate(XElement element, string name, Action<SceneObject> register)
    {
        SceneObject? root = null;
        try
        {
            // The callback runs before the root's content is read, so that whatever is loaded on
            // the way finds the root registered and its reader in Unfinished.
            ReadObject(element, null, name, created =>
            {
                root = created;
                Unfinished[root] = this;
                register(root);
            });
            // Has to precede Fill: a field may lead to another template that nests this one, which
            // is allowed as soon as the tree is whole.
            _isBuilt = true;
            Fill();
        }
        finally
        {
            if (root is not null)
                Unfinished.Remove(root);
        }
    }

    public List<SceneObject> ReadScene(XElement scene)
    {
        var roots = new List<SceneObject>();
        // The reader holds the same list that is filled below, so it knows every root by the time
        // Fill runs.
        _fields.Roots = roots;
        foreach (var element in scene.Elements())
            if (IsObject(element))
                ReadObject(element, null, null, roots.Add);
            else
                _fields.Note(element, $"a scene holds objects, not '{element.Name.LocalName}'");
        Fill();
        return roots;
    }

    private void Fill()
    {
        while (_fillings.TryPeek(out var filling))
        {
            filling.Reader.ReadMembers(filling.Target, filling.Element, filling.Target.SceneObject);
            // Only now, so that whoever copies the tree meanwhile still finds this one to be done.
            _fillings.Dequeue();
        }
    }

    /// <summary>
    /// A nested template keeps its own name if neither the element nor the caller gives one; a
    /// plain object must have one. What was nested has an Original, which makes its content change
    /// existing parts instead of only adding.
    /// </summary>
    private void ReadObject(XElement element, SceneObject? parent, string? defaultName, Action<SceneObject>? created = null) =>
        _fields.Attempt(element, () =>
        {
            var name = element.Attribute("name")?.Value ?? defaultName;
            SceneObject target;
            if (element.Attribute("template") is { } template)
            {
                target = Nest(template.Value, parent);
                target.Name = name ?? target.Name;
            }
            else
            {
                target = SceneObject.CreateDormant(
                    name ?? throw new FormatException("an object needs a name"), element.Name.LocalName == "Rect", parent);
            }
            created?.Invoke(target);
            ReadContent(element, target, isInherited: target.Original is not null);
        });

    private SceneObject Nest(string id, SceneObject? parent)
    {
        var template = (SceneObject)References.Find(typeof(SceneObject), id, null, [])!;
        Unfinished.TryGetValue(template, out var reader);
        if (reader is { _isBuilt: false })
            throw new FormatException($"the template '{id}' contains itself");
        // Say a field of A leads to B, and B nests A: A is built but partly filled, so the copy in
        // B takes over what A's queue still holds, including the filling in progress. This happens
        // before B's own elements inside the nested object are queued, so their fields are read
        // later and win.
        var copy = TreeCopy.Make(template, parent, out var counterparts);
        // A template that is still being filled, because it refers to this one, goes on in the copy.
        if (reader is not null)
            foreach (var filling in reader._fillings)
                _fillings.Enqueue(filling with { Target = (Component)counterparts.Find(filling.Target) });
        return copy;
    }

    private void ReadContent(XElement element, SceneObject target, bool isInherited)
    {
        // Attributes outside the list get -1 and come first, in file order since the sort is
        // stable. Written as size, anchors, pivot, they are set as pivot, anchors, size.
        foreach (var attribute in element.Attributes().OrderBy(attribute => Array.IndexOf(RectAttributes, attribute.Name.LocalName)))
            _fields.Attempt(attribute, () => SetAttribute(target, element, attribute.Name.LocalName, attribute.Value));
        foreach (var child in element.Elements())
        {
            // Inside a nested template with a part "Icon", an object named "Icon" changes that
            // part. If Find knows no "icon", that name is noted as misspelt, even with a position.
            // "Badge" with a position is new and gets read as a child.
            if (!IsObject(child))
                _fields.Attempt(child, () => ReadComponent(child, target, isInherited));
            else if (isInherited && child.Attribute("name") is { } name && target.Find(name.Value) is { } known)
                ReadContent(child, known, isInherited: true);
            else if (isInherited && MeansPart(child, target))
                _fields.Note(
                    child, $"'{target.Name}' has no part '{child.Attribute("name")!.Value}', only {string.Join(", ", target.Children.Select(part => part.Name).DefaultIfEmpty("itself"))}:"
                        + " what is new needs a position");
            else
                ReadObject(child, target, null);
        }
    }

    /// <summary>Whoever adds something to a template says where it stands. Without that, a part is meant whose name is misspelt.</summary>
    private static bool MeansPart(XElement child, SceneObject target) =>
        child.Attribute("name") is { Value: var name }
        && (child.Attributes().All(attribute => attribute.Name.LocalName is "name" or "active" or "layer" or "tag") || name.Contains('/')
            || target.Children.Any(part => part.Name.Equals(name, StringComparison.OrdinalIgnoreCase)));

    private void ReadComponent(XElement element, SceneObject target, bool isInherited)
    {
        var name = element.Name.LocalName;
        var type = TypeNames.Find(name, typeof(Component)) ?? throw new FormatException($"there is no component '{name}'");
        Component? component = null;
        if (target.Transform.GetType() == type)
            component = target.Transform;
        else if (isInherited)
            // The second such element changes the second such component of the template.
            component = target.Components.Where(known => known.GetType() == type)
                .ElementAtOrDefault(element.ElementsBeforeSelf(element.Name).Count());
        // Nothing was found if the object is new or the template has too few: where it has two, a
        // third element looks at index 2 and adds a component.
        component ??= target.AddComponent(type);
        _fillings.Enqueue(new Filling(component, element, _fields));
    }

    private static void SetAttribute(SceneObject target, XElement element, string name, string value)
    {
        var transform = target.Transform;
        switch (name)
        {
            case "name" or "template":
                break;
            case "active":
                target.SetActive((bool)PlainText.Parse(typeof(bool), value));
                break;
            case "layer":
                target.Layer = value;
                break;
            case "tag":
                target.Tag = value;
                break;
            case "rotation":
                transform.LocalRotation = value.Contains(' ')
                    ? new Vector3(PlainText.Numbers(value, 3))
                    : new Vector3(0, 0, PlainText.Numbers(value, 1)[0]);
                break;
            case "scale":
                var scale = PlainText.Numbers(value, 3, atLeast: 1);
                // The count of numbers written decides: "2" gives (2, 2, 1), "2 3" gives (2, 3,
                // 1), so depth stays 1 unless it is named.
                transform.LocalScale = value.Trim().Split(' ').Length switch
                {
                    1 => new Vector3(scale[0], scale[0], 1),
                    2 => new Vector3(scale[0], scale[1], 1),
                    _ => new Vector3(scale),
                };
                break;
            case "position" when transform is not RectTransform:
                transform.LocalPosition = new Vector3(PlainText.Numbers(value, 3, atLeast: 2));
                break;
            case "position" or "anchors" or "pivot" or "size" or "inset" when transform is RectTransform rect:
                SetRect(rect, element, name, value);
                break;
            default:
                throw new FormatException($"an object has no attribute '{name}': fields belong into its components");
        }
    }

    private static void SetRect(RectTransform rect, XElement element, string name, string value)
    {
        switch (name)
        {
            // With anchors that differ in X only, a size of (100, 40) becomes (0, 40). A size on
            // the same element is set later by the order in ReadContent.
            case "anchors":
                (rect.AnchorMin, rect.AnchorMax) = RectPlace.ParseAnchors(value);
                // A stretched side follows the parent exactly unless content says more.
                if (element.Attribute("size") is null)
                    rect.SizeDelta = new Vector2(
                        rect.AnchorMin.X == rect.AnchorMax.X ? rect.SizeDelta.X : 0,
                        rect.AnchorMin.Y == rect.AnchorMax.Y ? rect.SizeDelta.Y : 0);
                break;
            case "pivot":
                rect.Pivot = RectPlace.ParsePivot(value);
                break;
            case "size":
                rect.SizeDelta = new Vector2(PlainText.Numbers(value, 2));
                break;
            case "position":
                rect.AnchoredPosition3D = new Vector3(PlainText.Numbers(value, 3, atLeast: 2));
                break;
            case "inset":
                // The order is left, bottom, right, top, counted inwards, hence the minus signs:
                // "10 20 30 40" on a rect stretched both ways gives OffsetMin (10, 20) and
                // OffsetMax (-30, -40). A side that isn't stretched keeps its offsets. The anchors
                // must be set by now.
                var inset = PlainText.Numbers(value, 4);
                var isWide = rect.AnchorMin.X != rect.AnchorMax.X;
                var isTall = rect.AnchorMin.Y != rect.AnchorMax.Y;
                rect.OffsetMin = new Vector2(isWide ? inset[0] : rect.OffsetMin.X, isTall ? inset[1] : rect.OffsetMin.Y);
                rect.OffsetMax = new Vector2(isWide ? -inset[2] : rect.OffsetMax.X, isTall ? -inset[3] : rect.OffsetMax.Y);
                break;
        }
    }

    /// <summary>
    /// Reader is the one made for the source in which Element stands. It stays when Nest hands a
    /// filling on with a new Target, so one queue may hold fillings of several readers.
    /// </summary>
    private sealed record Filling(Component Target, XElement Element, FieldReader Reader);
}
