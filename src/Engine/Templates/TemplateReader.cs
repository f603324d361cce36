/*
 * Turns the XML of one file into a tree of plans, or into a finished data asset. ReadTemplate
 * works in passes: ReadRoot and ReadObject build the tree, with a further reader for each included
 * file; then empty slots go, Resolve ties references to plans, and references into kept objects
 * are refused. The later passes walk the whole tree, included pieces too, so only the outermost
 * reader runs them. Fill puts arguments into an attribute's text and remembers where they were
 * written, then Read makes a value of it. ReadAsset needs only ReadPlain and these value methods.
 */
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Engine.Templates;

/// <summary>Reads one file of content into plans or into a data asset. Every mistake is reported with its file and line.</summary>
internal sealed partial class TemplateReader(ContentLoader content, TypeCatalog types, ValueReader values, Layers layers, string name)
{
    /// <summary>
    /// Shared and never written to: ReadRoot merges parameters into a dictionary of its own.
    /// </summary>
    private static readonly Dictionary<string, Written> NoArguments = [];

    /// <summary>
    /// The name "Object" counts too, since the catalog lists it as Transform; the name of a
    /// component or a data asset gives false.
    /// </summary>
    public static bool IsTemplate(XElement root, TypeCatalog types) =>
        root.Name.LocalName == "Template" || types.Find(root.Name.LocalName) is { } type && type.IsAssignableTo(typeof(Transform));

    public ObjectPlan ReadTemplate(XElement root)
    {
        var plan = ReadRoot(root, NoArguments);
        // Must come before Resolve, or a field could be bound to a slot that is then removed and
        // never made.
        DropEmptySlots(plan);
        // Sets AsTemplate on the objects that are kept, which the check after it relies on.
        Resolve(plan);
        RefuseReferencesIntoKept(plan);
        return plan;
    }

    public DataAsset ReadAsset(XElement root)
    {
        var type = types.Find(root.Name.LocalName);
        if (type is null || !type.IsAssignableTo(typeof(DataAsset)))
            throw Wrong(root, $"<{root.Name.LocalName}> is no data asset");
        var asset = (DataAsset)ReadPlain(type, root, NoArguments);
        try
        {
            // Runs once all attributes and elements are set. A FormatException from it knows no
            // place, so it is reported at the root element.
            asset.OnLoaded();
        }
        catch (FormatException fault)
        {
            throw Wrong(root, fault.Message, fault);
        }

        return asset;
    }

    // Objects

    /// <summary>A file's object. A surrounding Template element names the file's parameters and their values when none are given.</summary>
    private ObjectPlan ReadRoot(XElement root, Dictionary<string, Written> given)
    {
        if (root.Name.LocalName != "Template")
            return ReadObject(root, NoArguments);
        // Defaults are filled without arguments, so a default that itself asks for a parameter,
        // such as "$size", is refused.
        var arguments = root.Attributes().ToDictionary(parameter => parameter.Name.LocalName, parameter => Fill(parameter, NoArguments));
        // The including file wins over the default: with size="3" here and size="5" there, "$size"
        // becomes 5, and a mistake in it is reported there.
        foreach (var (key, value) in given)
            arguments[key] = value;
        var inner = root.Elements().Count() == 1 ? root.Elements().First() : throw Wrong(root, "a template holds exactly one object");
        return ReadObject(inner, arguments);
    }

    private ObjectPlan ReadObject(XElement element, Dictionary<string, Written> arguments)
    {
        var included = element.Attribute("template") is { } file ? NameOfFile(file, arguments) : null;
        // An included plan arrives with its components and children. The attributes and elements
        // read below are laid over it, so the using file has the last word.
        var plan = included == null
            ? new ObjectPlan(types.Find(element.Name.LocalName)!, element.Name.LocalName, LineOf(element))
            : Include(element, included, arguments);

        foreach (var attribute in element.Attributes())
        {
            var key = attribute.Name.LocalName;
            // These five words steer the reading and are no values of the object. Parameters of
            // the included file were already handed over by Include, so they are not set on the
            // object as well, even one called "name".
            if (key is not ("template" or "into" or "if" or "unless" or "times") && (included == null || !IsParameter(included, key)))
                SetObjectValue(plan, attribute, arguments);
        }

        foreach (var child in element.Elements())
        {
            var type = types.Find(child.Name.LocalName) ?? throw Wrong(child, $"nobody knows a <{child.Name.LocalName}>");
            if (type.IsAssignableTo(typeof(Transform)))
                ReadChild(plan, included, child, arguments);
            else if (type.IsAssignableTo(typeof(Component)))
                ReadComponent(plan, type, child, arguments);
            else
                throw Wrong(child, $"a {type.Name} can't be a part of an object");
        }

        return plan;
    }

    /// <summary>
    /// "if" and "unless" let a parameter decide whether an object is there at all, "times" repeats it. What is put into an included
    /// template goes to the object that its "into" names, or else to the one that the template names as its "inside".
    /// </summary>
    private void ReadChild(ObjectPlan plan, string? included, XElement child, Dictionary<string, Written> arguments)
    {
        // Holds gives null for a missing attribute, which matches neither comparison, so a child
        // without conditions stays.
        if (Holds(child.Attribute("if"), arguments) == false || Holds(child.Attribute("unless"), arguments) == true)
            return;
        var place = child.Attribute("into") is { } into ? Fill(into, arguments).Text
            : included != null ? content.Document(included).Attribute("inside")?.Value
            : null;
        // Names given in the included file are tried first, so an equally named child that this
        // file added earlier doesn't catch what is meant for the template's own object.
        var parent = place == null ? plan
            : Below(plan, place, included) ?? throw Wrong(child, $"there is no \"{place}\" below \"{plan.Name}\" to put it into");
        var times = child.Attribute("times") is { } count ? (int)Read(typeof(int), count, arguments)! : 1;
        // Done once before the loop, so that repeated copies which are slots themselves don't
        // remove each other. Only slots directly in the parent give way, even with times="0", and
        // the newcomer goes to the end of the children, not to the slot's position.
        if (child.Attribute("name") is { } named)
            parent.Children.RemoveAll(other => other.IsSlot && other.Name == Fill(named, arguments).Text);
        // The element is read anew for each copy, because a plan has its own Index, bindings and
        // children.
        for (var i = 0; i < times; i++)
            parent.Children.Add(ReadObject(child, arguments));
    }

    /// <summary>
    /// Works from the bottom up: if slot A holds only the empty slot B, B goes first, which leaves
    /// A empty, so A goes too. Only children count, so a slot with components but no children is
    /// dropped. The root stays in any case.
    /// </summary>
    private static void DropEmptySlots(ObjectPlan plan)
    {
        plan.Children.ForEach(DropEmptySlots);
        plan.Children.RemoveAll(static child => child is { IsSlot: true, Children.Count: 0 });
    }

    /// <summary>
    /// Null means that there is no condition. Only an empty text and exactly "false" count as no;
    /// "0" or "False" count as yes.
    /// </summary>
    private bool? Holds(XAttribute? condition, Dictionary<string, Written> arguments) =>
        condition == null ? null : Fill(condition, arguments).Text is not ("" or "false");

    /// <summary>
    /// Attributes that the file declares as parameters are filled with the arguments of the
    /// including file, since a "$name" in them belongs to that file and means nothing in the
    /// included one.
    /// </summary>
    private ObjectPlan Include(XElement element, string file, Dictionary<string, Written> arguments)
    {
        var given = new Dictionary<string, Written>();
        foreach (var attribute in element.Attributes())
        {
            if (IsParameter(file, attribute.Name.LocalName))
                given[attribute.Name.LocalName] = Fill(attribute, arguments);
        }

        // A reader of its own, so that messages and NamedIn carry the included file's name.
        var reader = new TemplateReader(content, types, values, layers, file);
        var plan = reader.ReadRoot(content.Document(file), given);
        // The plan keeps the transform of the included file. An element name other than Object is
        // a demand on it: the transform must be of that class or derived from it.
        if (types.Find(element.Name.LocalName) is { } wanted && wanted != typeof(Transform) && !plan.TransformType.IsAssignableTo(wanted))
            throw Wrong(element, $"{file} is no {wanted.Name}");
        return plan;
    }

    /// <summary>
    /// The attributes of the file's Template element are its parameters; a file that begins
    /// directly with an object has none.
    /// </summary>
    private bool IsParameter(string file, string key)
    {
        var root = content.Document(file);
        return root.Name.LocalName == "Template" && root.Attribute(key) != null;
    }

    private void SetObjectValue(ObjectPlan plan, XAttribute attribute, Dictionary<string, Written> arguments)
    {
        var text = Fill(attribute, arguments).Text;
        switch (attribute.Name.LocalName)
        {
            // Renaming an included object also moves NamedIn to this file, so references written
            // here find it in the first search of Below. An object without a name attribute keeps
            // its element's name and a NamedIn of null.
            case "name":
                (plan.Name, plan.NamedIn) = (text, name);
                break;
            case "tag":
                plan.Tag = text;
                break;
            case "layer":
                // A negative number from Find means that the layer is unknown.
                plan.Layer = layers.Find(text) is >= 0 and var layer ? layer : throw Wrong(attribute, $"no layer is called \"{text}\"");
                break;
            case "slot":
                plan.IsSlot = (bool)Read(typeof(bool), attribute, arguments)!;
                break;
            case "active":
                plan.Active = (bool)Read(typeof(bool), attribute, arguments)!;
                break;
            case var key:
                var member = Member.Find(plan.TransformType, key) ?? throw Wrong(attribute, $"an object has no \"{key}\"");
                // A value from the included template is replaced, so each member is set only once
                // when the object is made.
                plan.TransformValues.RemoveAll(value => value.Member == member);
                plan.TransformValues.Add((member, Read(member.Type, attribute, arguments)));
                break;
        }
    }

    // Components

    /// <summary>Adds a component, or changes the one of that class that the included template already has.</summary>
    private void ReadComponent(ObjectPlan plan, Type type, XElement element, Dictionary<string, Written> arguments)
    {
        // The class must be exactly the same: a derived one is added as a second component. A
        // component that is found keeps the File and Line of its first mention.
        var component = plan.Components.Find(known => known.Type == type);
        if (component == null)
            plan.Components.Add(component = new ComponentPlan(type, name, LineOf(element)));

        foreach (var attribute in element.Attributes())
        {
            var member = MemberOf(type, attribute.Name, attribute);
            // Both lists are cleared, because a member that was given as a value before may now be
            // given as a path, or the other way round.
            component.Values.RemoveAll(value => value.Member == member);
            component.Paths.RemoveAll(path => path.Member == member);
            var text = Fill(attribute, arguments).Text;
            if (Binding.IsReference(member.Type) && text.StartsWith('@'))
                component.Paths.Add((member, text[1..]));
            else
                component.Values.Add((member, Read(member.Type, attribute, arguments)));
        }

        foreach (var part in element.Elements())
        {
            var member = MemberOf(type, part.Name, part);
            component.Values.RemoveAll(value => value.Member == member);
            component.Values.Add((member, ReadPart(member.Type, part, arguments)));
        }
    }

    /// <summary>A value with values of its own, written as an element: one object, or a list of them.</summary>
    private object ReadPart(Type type, XElement element, Dictionary<string, Written> arguments)
    {
        // ElementOf gives null for a type that is no list, and otherwise the type of its entries.
        return Binding.ElementOf(type) == null ? ReadPlain(type, element, arguments) : ReadList(type, element.Elements(), arguments);
    }

    private object ReadList(Type type, IEnumerable<XElement> elements, Dictionary<string, Written> arguments)
    {
        var one = Binding.ElementOf(type)!;
        var entries = elements.ToArray();
        return Binding.MakeList(type, entries.Length, i => ReadPlain(one, entries[i], arguments));
    }

    private object ReadPlain(Type type, XElement element, Dictionary<string, Written> arguments)
    {
        // The element may name a more exact class than the member declares. The catalog knows only
        // transforms, components and data assets; for other names, such as that of the member
        // itself, the declared type stays.
        if (types.Find(element.Name.LocalName) is { } named && named.IsAssignableTo(type))
            type = named;
        if (type.IsAbstract)
            throw Wrong(element, $"which {type.Name}?");
        var target = Activator.CreateInstance(type)!;
        foreach (var attribute in element.Attributes())
        {
            var member = MemberOf(type, attribute.Name, attribute);
            member.Set(target, Read(member.Type, attribute, arguments));
        }

        // Grouped by name, so that entries of one list reach it together even if other elements
        // stand between them; setting the list per entry would keep only the last.
        foreach (var parts in element.Elements().GroupBy(part => part.Name.LocalName))
        {
            // A member of that name comes before a list whose entries have a class of that name.
            // With a list of Step, two Step elements become its two entries.
            if (Member.Find(type, parts.Key) is { } member)
                member.Set(target, ReadPart(member.Type, parts.First(), arguments));
            else if (Array.Find(Member.Of(type), member => Binding.ElementOf(member.Type)?.Name == parts.Key) is { } list)
                list.Set(target, ReadList(list.Type, parts, arguments)); // entries in the element itself, named after their class
            else
                throw Wrong(parts.First(), $"{type.Name} has no \"{parts.Key}\"");
        }

        return target;
    }

    // References between the parts

    private void Resolve(ObjectPlan plan)
    {
        foreach (var component in plan.Components)
        {
            // A path that was written out must lead somewhere, even if the member is optional.
            foreach (var (member, path) in component.Paths)
                Connect(plan, component, member, path, isRequired: true);

            foreach (var member in Member.Of(component.Type))
            {
                var isGiven = component.Values.Exists(value => value.Member == member)
                    || component.Paths.Exists(path => path.Member == member);
                // A member that binds itself looks for an object of its own name, unless content
                // gave it a value or a path. If it is not required and nothing is found, it stays
                // unset.
                if (member.BindsItself && !isGiven)
                    Connect(plan, component, member, member.Name, member.IsRequired);
            }
        }

        // Children kept as templates are visited too, since their plans are used as they are and
        // need their bindings.
        foreach (var child in plan.Children)
            Resolve(child);
    }

    /// <summary>
    /// Finds the plans that a member refers to and records them as a Binding, which Template
    /// applies once the objects are made. isRequired covers only a missing object: one that is
    /// found but doesn't fit is refused in any case.
    /// </summary>
    private void Connect(ObjectPlan plan, ComponentPlan component, Member member, string path, bool isRequired)
    {
        ContentException Needs(string what) => new(name + ".xml", component.Line, $"{component.Type.Name}.{member.Name} needs {what}");

        var element = Binding.ElementOf(member.Type);
        var target = Below(plan, path, component.File);
        if (target == null)
        {
            if (isRequired)
                throw Needs($"an object \"{path}\" below \"{plan.Name}\"");
            return;
        }

        var wanted = element ?? member.Type;
        // A single member takes the object itself; a list takes those direct children that fit, in
        // their order, and may end up empty.
        List<ObjectPlan> targets = element == null ? [target] : target.Children.FindAll(child => Binding.Fits(child, wanted));
        if (element == null && !Binding.Fits(target, wanted))
            throw Needs($"a {wanted.Name} on the object \"{path}\"");
        if (wanted == typeof(Template))
        {
            // Several members may refer to the same object and then share one Template. Its plan
            // is already read, so the function just hands it over.
            foreach (var kept in targets)
                kept.AsTemplate ??= new Template($"{name}#{kept.Name}", () => kept);
        }

        component.Bindings.Add(new Binding(member, targets));
    }

    /// <summary>What is kept as a template is not made with the objects above it, so their fields can't hold a part of it.</summary>
    /// <returns>All below the object that is not made with it.</returns>
    private HashSet<ObjectPlan> RefuseReferencesIntoKept(ObjectPlan plan)
    {
        // Children are handled first, so the set holds what is kept anywhere below before this
        // object's own components are checked. A kept object enters it only in its parent's call,
        // so its components may refer to parts within it.
        var kept = new HashSet<ObjectPlan>();
        foreach (var child in plan.Children)
        {
            kept.UnionWith(RefuseReferencesIntoKept(child));
            if (child.AsTemplate != null)
                kept.UnionWith(child.WithAllBelow());
        }

        foreach (var component in plan.Components)
        {
            foreach (var binding in component.Bindings)
            {
                if (binding.NameIfItNeeds(kept) is { } field)
                    throw new ContentException(name + ".xml", component.Line,
                        $"{component.Type.Name}.{field} refers to an object that is only kept as a template");
            }
        }

        return kept;
    }

    /// <summary>
    /// An object anywhere below by its name, or by a path that begins there; "." is the object itself. Names given in the asking file
    /// come before those within the pieces that it includes, then the nearest comes first.
    /// </summary>
    private static ObjectPlan? Below(ObjectPlan plan, string path, string? file) =>
        path == "." ? plan : Nearest(plan, path, file) ?? Nearest(plan, path, null);

    /// <summary>
    /// Searches level by level through a queue, so the nearest comes first and, at equal depth, the
    /// earlier one. The starting object is no candidate. Without namedIn, names from any file
    /// count.
    /// </summary>
    private static ObjectPlan? Nearest(ObjectPlan plan, string path, string? namedIn)
    {
        // For "Door/Lock", first is "Door", searched at any depth, and "Lock" must then be a
        // direct child of it.
        var slash = path.IndexOf('/');
        var first = slash < 0 ? path : path[..slash];
        var waiting = new Queue<ObjectPlan>(plan.Children);
        while (waiting.TryDequeue(out var candidate))
        {
            if (candidate.Name == first && (namedIn == null || candidate.NamedIn == namedIn))
            {
                // If the rest of the path fails here, the search goes on: another "Door" may have
                // the "Lock".
                var found = slash < 0 ? candidate : Down(candidate, path[(slash + 1)..]);
                if (found != null)
                    return found;
            }

            foreach (var child in candidate.Children)
                waiting.Enqueue(child);
        }

        return null;
    }

    /// <summary>
    /// Each part must name a direct child. The first child of that name is followed, without going
    /// back to try a second one.
    /// </summary>
    private static ObjectPlan? Down(ObjectPlan plan, string path)
    {
        foreach (var part in path.Split('/'))
        {
            if (plan.Children.Find(child => child.Name == part) is not { } next)
                return null;
            plan = next;
        }

        return plan;
    }

    // Values

    private object? Read(Type type, XAttribute attribute, Dictionary<string, Written> arguments)
    {
        var written = Fill(attribute, arguments);
        try
        {
            // For a data asset the text is the name of another file, not the value itself.
            return type.IsAssignableTo(typeof(DataAsset))
                ? content.Data(type, NameOfFile(attribute, arguments))
                : values.Read(type, written);
        }
        catch (Exception fault) when (fault is FormatException or OverflowException or ArgumentException or KeyNotFoundException)
        {
            // Reported through written, so a bad argument is blamed on the file that gave it and
            // not on the template that used it.
            throw written.Wrong(attribute.Name.LocalName, fault.Message, fault);
        }
    }

    private string NameOfFile(XAttribute attribute, Dictionary<string, Written> arguments)
    {
        var written = Fill(attribute, arguments);
        return content.Exists(written.Text) ? written.Text : throw written.Wrong(attribute.Name.LocalName, "there is no such file");
    }

    /// <summary>Puts the template's arguments in place of "$name".</summary>
    private Written Fill(XAttribute attribute, Dictionary<string, Written> arguments)
    {
        var written = new Written(attribute.Value, name + ".xml", LineOf(attribute));
        if (!written.Text.Contains('$'))
            return written;
        // The place moves to that of the argument, the last one if there are several: "$a,$b" with
        // 1 and 2 becomes "1,2", placed where b was written. Inserted text is not searched for
        // parameters again.
        var text = Parameter().Replace(written.Text, match => (written = ValueOf(match.Groups[1].Value)).Text);
        return written with { Text = text };

        Written ValueOf(string parameter) => arguments.TryGetValue(parameter, out var value)
            ? value
            : throw Wrong(attribute, $"the template has no parameter \"{parameter}\"");
    }

    private Member MemberOf(Type type, XName key, XObject place)
    {
        if (Member.Find(type, key.LocalName) is { } member)
            return member;
        // Only makes the message more helpful when an attribute of the object was put on something
        // inside it.
        var isOfObject = key.LocalName is "name" or "tag" or "layer" or "active" || Member.Find(typeof(UiRect), key.LocalName) != null;
        throw Wrong(place, $"{type.Name} has no \"{key.LocalName}\"{(isOfObject ? ", only the object around it has" : "")}");
    }

    private ContentException Wrong(XObject place, string reason, Exception? cause = null) =>
        new(name + ".xml", LineOf(place), reason, cause);

    /// <summary>
    /// Zero if the document was loaded without line information.
    /// </summary>
    private static int LineOf(XObject place) => ((IXmlLineInfo)place).LineNumber;

    /// <summary>
    /// The name runs as far as word characters do: "$size,4" asks for "size", but "$size4" for
    /// "size4". A "$" without one after it stays as it is.
    /// </summary>
    [GeneratedRegex(@"\$(\w+)")]
    private static partial Regex Parameter();
}
