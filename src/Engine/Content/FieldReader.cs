/*
 * Turns authored XML into the members of live objects. ReadMembers walks the attributes and child
 * elements of one element, Set finds the member for each, and ReadText or ReadElement makes a
 * value by the member's type, coming back to ReadMembers for nested records. Faults are thrown
 * deep inside and caught at the nearest member, item or map entry, where Note stores them with
 * their line, so that one bad value does not stop its neighbours. The error list belongs to the
 * caller and only grows here. Roots must be set before a scene is read whose "#Name" texts reach
 * into other trees.
 */
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>Sets authored members from attributes and elements. Each fault is noted with its line, and reading goes on.</summary>
internal sealed class FieldReader(string source, List<ContentError> errors)
{
    /// <summary>The trees of the scene that is being read, in which "#Name" looks at last.</summary>
    public IReadOnlyList<SceneObject> Roots { get; set; } = [];

    public void ReadMembers(object target, XElement element, SceneObject? scope, string? without = null)
    {
        // The attribute named by without was already used by the surrounding place, such as the
        // key of a map entry, and would otherwise be noted as an unknown field.
        foreach (var attribute in element.Attributes())
            if (attribute.Name.LocalName != without)
                Set(target, attribute, attribute.Name.LocalName, scope);
        // A class with a content list takes child elements directly as items. A member of the same
        // name goes first, so only names that Find does not know become items.
        var members = AuthoredMembers.Of(target.GetType());
        var items = new List<object?>();
        foreach (var child in element.Elements())
            if (members.Content is var (list, ending) && members.Find(child.Name.LocalName) is null)
                AddItem(items, CollectionType.Of(list.Type)!.Item, child, scope, ending);
            else
                Set(target, child, child.Name.LocalName, scope);
        // The list is set once, after the other elements. Without items it is not touched, so it
        // keeps its value instead of becoming empty.
        if (items.Count > 0)
            members.Content!.Value.List.Set(target, CollectionType.Of(members.Content.Value.List.Type)!.Build(items));
        // Loose text between the elements would otherwise be lost without a word.
        foreach (var text in element.Nodes().OfType<XText>())
            if (!string.IsNullOrWhiteSpace(text.Value))
                Note(text, $"'{text.Value.Trim()}' belongs into a field of {target.GetType().Name}");
        // This runs even when members had faults, since those were only noted. Code in
        // AfterLoading may therefore meet fields that still hold their defaults.
        Attempt(element, () => (target as IAfterLoading)?.AfterLoading());
    }

    /// <summary>
    /// The line is 0 unless the document was loaded with its line information.
    /// </summary>
    public void Note(XObject at, string message) =>
        errors.Add(new ContentError(source, ((IXmlLineInfo)at).LineNumber, message));

    /// <summary>Runs a step of reading and notes its failure.</summary>
    public void Attempt(XObject at, Action step)
    {
        try
        {
            step();
        }
        catch (Exception exception)
        {
            Note(at, exception);
        }
    }

    /// <summary>
    /// A fault in another asset is traced to its origin. If A needs B and B needs C, the error of B
    /// already carries that of C as its Cause, so A names C as well and not B in between.
    /// </summary>
    private void Note(XObject at, Exception exception)
    {
        if (exception is not ContentException { Errors: [var first, ..] })
        {
            Note(at, exception.Message);
            return;
        }
        var cause = first.Cause ?? first;
        errors.Add(new ContentError(source, ((IXmlLineInfo)at).LineNumber, $"needs what has a fault: {cause}") { Cause = cause });
    }

    /// <summary>Sets a member from the attribute or element of its name.</summary>
    private void Set(object target, XObject at, string name, SceneObject? scope)
    {
        // The outer catch notes whatever fails, and the member then keeps its former value. The
        // inner one puts the member's name before the message, but only for format and cast
        // faults: a ContentException must pass unchanged, because Note looks for that class.
        try
        {
            var members = AuthoredMembers.Of(target.GetType());
            var member = members.Find(name) ?? throw new FormatException(
                $"{target.GetType().Name} has no field '{name}', only {string.Join(", ", members.All.Select(known => known.Name))}");
            try
            {
                // An element also gets the present value of the member, so that ReadRecord can
                // keep the fields it does not mention. An attribute replaces the value whole.
                member.Set(target, at is XAttribute attribute ? ReadText(member.Type, attribute.Value, scope) : ReadElement(member.Type, (XElement)at, scope, member.Get(target)));
            }
            catch (Exception exception) when (exception is FormatException or InvalidCastException)
            {
                throw new FormatException($"{name}: {exception.Message}", exception);
            }
        }
        catch (Exception exception)
        {
            Note(at, exception);
        }
    }

    /// <summary>
    /// A faulty item is noted and left out, so the items after it move up by one.
    /// </summary>
    private void AddItem(List<object?> items, Type type, XElement item, SceneObject? scope, string ending = "")
    {
        try
        {
            items.Add(ReadItem(type, item, scope, ending: ending));
        }
        catch (Exception exception)
        {
            Note(item, exception);
        }
    }

    /// <summary>
    /// The first case that fits the type decides. Collections come before references, because
    /// IsReference takes every interface and abstract class for one. What no case covers must be
    /// written as an element.
    /// </summary>
    private object? ReadText(Type type, string text, SceneObject? scope)
    {
        if (Nullable.GetUnderlyingType(type) is { } valueType)
            return text.Length == 0 ? null : ReadText(valueType, text, scope);
        if (PlainText.IsPlain(type))
            return Checked(PlainText.Parse(type, text));
        if (type == typeof(AuthoredEvent))
            return ReadEvent(text, scope);
        if (CollectionType.Of(type) is { Key: null } collection)
            return collection.IsGrid
                ? ReadGrid(collection, text, scope)
                : collection.Build([.. Split(text, ',').SelectMany(FindInFolder).Select(item => ReadText(collection.Item, item, scope))]);
        // A folder can fill a map: the name of each asset becomes the key and the asset itself the
        // value. Both lists come from the same ids in the same order, which is what pairs them.
        if (CollectionType.Of(type) is { Key: { } key } map && IsWholeFolder(text))
        {
            List<string> ids = [.. Split(text, ',').SelectMany(FindInFolder)];
            return map.Build([.. ids.Select(id => ReadText(key, Assets.NameOf(id), scope)!)], [.. ids.Select(id => ReadText(map.Item, id, scope))]);
        }
        if (References.IsReference(type))
            return References.Find(type, text, scope, Roots);
        // A record with a short form can be written as the text of that one member; its other
        // members keep their defaults.
        if (AuthoredMembers.Of(type).ShortForm is { } member)
        {
            var record = Records.Create(type);
            member.Set(record, ReadText(member.Type, text, scope));
            return record;
        }
        throw new FormatException($"a {type.Name} is written as an element with its fields");
    }

    /// <summary>
    /// An id that leads nowhere is refused while the line is still known. An empty id passes, as it
    /// names nothing.
    /// </summary>
    private static object Checked(object value)
    {
        if (value is IAssetReference { AssetId.Length: > 0 } reference && !Assets.Contains(reference.AssetId))
            throw new FormatException($"there is no asset '{reference.AssetId}'");
        return value;
    }

    /// <summary>Reads what an element holds; <paramref name="without"/> names an attribute that belongs to the place around it.</summary>
    private object? ReadElement(Type type, XElement element, SceneObject? scope, object? current = null, string? without = null)
    {
        // The attribute named by without does not count here, so an entry with nothing but its key
        // is still treated as plain text or as an empty element.
        var hasAttributes = element.Attributes().Any(attribute => attribute.Name.LocalName != without);
        // Only an empty element without attributes of its own means null; anything else is read as
        // the underlying type.
        if (Nullable.GetUnderlyingType(type) is { } valueType)
            return hasAttributes || !element.IsEmpty ? ReadElement(valueType, element, scope, current, without) : null;
        var collection = CollectionType.Of(type);
        if (collection?.Key is not null)
            return ReadMap(collection, element, scope);
        if (collection is { IsGrid: false } && element.HasElements)
            return collection.Build(ReadItems(collection.Item, element, scope));
        var isText = collection is not null || type == typeof(AuthoredEvent) || PlainText.IsPlain(type) || References.IsReference(type);
        // An empty element gives the empty text to a type written as text, but for a record it
        // goes on to ReadRecord, which makes one with its defaults.
        if (!hasAttributes && !element.HasElements && (isText || !element.IsEmpty))
            return ReadText(type, element.Value.Trim(), scope);
        // Lets a map entry hold its value in an attribute: for numbers, <Item key="a" value="5"/>
        // has an attribute besides its key, so the case above is skipped and "5" is read here.
        if (isText && without is not null && element.Attribute("value") is { } value)
            return ReadText(type, value.Value, scope);
        // A single child that is no field of the type names the class to make. With attributes
        // present the element is itself the record, and its child is read as a member.
        if (!hasAttributes && element.Elements().Count() == 1 && IsChoice(type, element.Elements().Single()))
            return ReadItem(type, element.Elements().Single(), scope);
        return ReadRecord(type, element, scope, current, without);
    }

    /// <summary>Where a field may hold one of several classes, the element inside names the class.</summary>
    private static bool IsChoice(Type type, XElement inside) =>
        type.IsAbstract || AuthoredMembers.Of(type).Find(inside.Name.LocalName) is null;

    private List<object?> ReadItems(Type type, XElement element, SceneObject? scope)
    {
        var items = new List<object?>();
        foreach (var item in element.Elements())
            AddItem(items, type, item, scope);
        return items;
    }

    /// <summary>One thing among others: its element is called "Item", or by its class where the place allows several.</summary>
    private object? ReadItem(Type type, XElement element, SceneObject? scope, string? without = null, string ending = "")
    {
        var name = element.Name.LocalName;
        if (name == "Item")
            return ReadElement(type, element, scope, null, without);
        // The endings are tried in their order before the bare name. With "Step|Task", an element
        // Wait looks for WaitStep, then WaitTask, then Wait.
        var named = ending.Split('|').Select(end => TypeNames.Find(name + end, type)).FirstOrDefault(found => found is not null)
            ?? TypeNames.Find(name, type) ?? throw new FormatException($"there is no {type.Name} called '{name}'");
        return ReadRecord(named, element, scope, null, without);
    }

    /// <summary>
    /// The present value is copied only if it has exactly the wanted class; otherwise a new record
    /// is made. A DataAsset is never the starting point, since other readers share it. Faults in
    /// members are noted by ReadMembers, so the record comes back even if some of them failed.
    /// </summary>
    private object ReadRecord(Type type, XElement element, SceneObject? scope, object? current, string? without)
    {
        if (type.IsAbstract || typeof(Component).IsAssignableFrom(type) || type == typeof(SceneObject))
            throw new FormatException($"write the class of this {type.Name} as an element inside");
        // Fields that content leaves out keep what the class, or the template below, gave them.
        var record = current?.GetType() == type && current is not DataAsset ? TreeCopy.CopyValue(current)! : Records.Create(type);
        ReadMembers(record, element, scope, without);
        // The record may itself be a reference to an asset, and its id is known only after its
        // members are set.
        return Checked(record);
    }

    /// <summary>
    /// Key and value are added together, after both were read. A faulty entry therefore leaves
    /// neither behind, and the two lists stay equally long. Of two entries with the same key the
    /// first stays and the second is noted.
    /// </summary>
    private object ReadMap(CollectionType map, XElement element, SceneObject? scope)
    {
        var keys = new List<object>();
        var values = new List<object?>();
        foreach (var item in element.Elements())
            Attempt(item, () =>
            {
                var key = item.Attribute("key") ?? throw new FormatException("an entry needs a key");
                var readKey = ReadText(map.Key!, key.Value, scope) ?? throw new FormatException("an entry needs a key");
                if (keys.Contains(readKey))
                    throw new FormatException($"there are two entries for '{key.Value}'");
                // The key is kept from the value's own fields, where it would count as unknown.
                var value = ReadItem(map.Item, item, scope, without: "key");
                keys.Add(readKey);
                values.Add(value);
            });
        return map.Build(keys, values);
    }

    /// <summary>Rows from the top down, as the grid looks, between semicolons or line ends; cells between blanks.</summary>
    private Array ReadGrid(CollectionType grid, string text, SceneObject? scope)
    {
        // Blank rows vanish here, so the row number in the message below counts only rows with
        // cells.
        var rows = text.Split([';', '\n'], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(row => row.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)).ToArray();
        // The first row sets the width for the others; a text without rows gives a grid of 0 by 0.
        var width = rows.Length == 0 ? 0 : rows[0].Length;
        var cells = Array.CreateInstance(grid.Item, width, rows.Length);
        for (var row = 0; row < rows.Length; row++)
        {
            if (rows[row].Length != width)
                throw new FormatException($"row {row + 1} has {rows[row].Length} cells instead of {width}");
            // Cells are stored as [x, y] with y growing upwards, so the last row of the text gets
            // y = 0. "1 2; 3 4" puts 3 at [0, 0], 4 at [1, 0], 1 at [0, 1] and 2 at [1, 1].
            for (var x = 0; x < width; x++)
                cells.SetValue(ReadText(grid.Item, rows[row][x], scope), x, rows.Length - 1 - row);
        }
        return cells;
    }

    private AuthoredEvent ReadEvent(string text, SceneObject? scope)
    {
        var read = new AuthoredEvent();
        // A comma always ends a call, so an argument cannot contain one.
        foreach (var call in Split(text, ','))
        {
            var open = call.IndexOf('(');
            // Only dots before the parenthesis count, and the last of them splits object from
            // operation. "#Door.Open(0.5)" gives "#Door", "Open" and the argument "0.5".
            var dot = (open < 0 ? call : call[..open]).LastIndexOf('.');
            if (dot < 0)
                throw new FormatException($"'{call}' is no call: write '#Object.Operation'");
            var target = (SceneObject)References.Find(typeof(SceneObject), call[..dot], scope, Roots)!;
            var name = open < 0 ? call[(dot + 1)..] : call[(dot + 1)..open];
            // Where several components have the operation, the first in the object's order gets
            // the call.
            var component = target.Components.FirstOrDefault(component => AuthoredCall.FindMethod(component.GetType(), name) is not null)
                ?? throw new FormatException($"'{target.Name}' has no operation '{name}'");
            var parameters = AuthoredCall.FindMethod(component.GetType(), name)!.GetParameters();
            // Parentheses stand for exactly one argument, so an operation without parameters is
            // written without them.
            if (parameters.Length != (open < 0 ? 0 : 1))
                throw new FormatException($"'{name}' takes {(parameters.Length == 0 ? "no argument" : "one argument")}");
            read.Calls.Add(new AuthoredCall
            {
                Target = component,
                Method = name,
                Argument = open < 0 ? null : ReadText(parameters[0].ParameterType, call[(open + 1)..].TrimEnd(')'), scope),
            });
        }
        return read;
    }

    /// <summary>The ids of all assets that lie in a folder, by name; any other text stands for itself.</summary>
    private static IEnumerable<string> FindInFolder(string text)
    {
        if (!IsWholeFolder(text))
            return [text];
        // A newer folder may have the same asset once more.
        return Assets.Indexes.SelectMany(index => index.FindInFolder(text[..^1])).Distinct().Order(StringComparer.Ordinal);
    }

    private static bool IsWholeFolder(string text) => text.EndsWith("/*", StringComparison.Ordinal);

    private static List<string> Split(string text, char separator) =>
        [.. text.Split(separator, StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)];
}
