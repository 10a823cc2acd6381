/*
 * Builds a small library in memory whose metadata names the given methods, and returns its bytes.
 * Build adds the module, assembly and type rows, lets Mention turn each method into a handle, and
 * has AddMethod write a body that loads those handles. Mention and WriteType call each other, as a
 * signature needs handles of types and a constructed type needs a signature. All of them add to
 * the same metadata and body stream, so an instance serves for one Build, and serializing comes
 * last.
 */
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;

namespace Bench;

/// <summary>
/// Names methods in the form that the compiler of published programs reads: a library that never runs, in which one method mentions all others.
/// Generic ones are named with the types they were used with.
/// </summary>
internal sealed class MethodProfile
{
    /// <summary>Compiled into this library, which each program brings.</summary>
    private const string Home = "Game";

    private readonly MetadataBuilder _metadata = new();
    /// <summary>
    /// Method rows hold offsets into this stream, so the same builder must be handed to
    /// ManagedPEBuilder.
    /// </summary>
    private readonly MethodBodyStreamEncoder _bodies = new(new BlobBuilder());
    private readonly Dictionary<string, AssemblyReferenceHandle> _assemblies = [];
    /// <summary>
    /// Adding a reference appends a row each time; this keeps one handle for each type.
    /// </summary>
    private readonly Dictionary<Type, EntityHandle> _types = [];

    private MethodProfile()
    {
    }

    public static byte[] Write(IEnumerable<MethodBase> methods) => new MethodProfile().Build(methods);

    private byte[] Build(IEnumerable<MethodBase> methods)
    {
        _metadata.AddModule(0, Text("first-uses.dll"), _metadata.GetOrAddGuid(Guid.Empty), default, default);
        _metadata.AddAssembly(Text("first-uses"), new Version(1, 0, 0, 0), default, default, 0, default);
        // The module's type owns all methods from row 1 on, which makes both methods added below
        // its members.
        _metadata.AddTypeDefinition(0, default, Text("<Module>"), default, MetadataTokens.FieldDefinitionHandle(1), MetadataTokens.MethodDefinitionHandle(1));
        // Must be added first: the next call refers to it as method definition 1. With the order
        // swapped, AssemblyDictionary would mention itself.
        AddMethod("Methods", [.. methods.Select(Mention)]);
        AddMethod("AssemblyDictionary", [MetadataTokens.MethodDefinitionHandle(1)], Home);

        var file = new BlobBuilder();
        new ManagedPEBuilder(PEHeaderBuilder.CreateLibraryHeader(), new MetadataRootBuilder(_metadata), _bodies.Builder).Serialize(file);
        return file.ToArray();
    }

    /// <summary>
    /// Writes a static method without parameters that loads and drops a token for each handle. When
    /// about is given, that string is loaded before each token.
    /// </summary>
    private void AddMethod(string name, IEnumerable<EntityHandle> mentioned, string? about = null)
    {
        var code = new InstructionEncoder(new BlobBuilder());
        foreach (var method in mentioned)
        {
            if (about is not null)
                code.LoadString(_metadata.GetOrAddUserString(about));
            code.OpCode(ILOpCode.Ldtoken);
            code.Token(method);
            code.OpCode(ILOpCode.Pop);
        }
        code.OpCode(ILOpCode.Ret);
        var signature = Blob(encoder => encoder.MethodSignature().Parameters(0, static result => result.Void(), static _ => { }));
        _metadata.AddMethodDefinition(MethodAttributes.Public | MethodAttributes.Static, 0, Text(name), signature, _bodies.AddMethodBody(code), MetadataTokens.ParameterHandle(1));
    }

    private EntityHandle Mention(MethodBase method)
    {
        // As it was written, before any type took the place of its parameters.
        var written = method.Module.ResolveMethod(method.MetadataToken)!;
        var parameters = written.GetParameters();
        // The signature keeps type parameters, while the parent carries the actual types:
        // List<int>.Add becomes a member of List<int> that takes parameter 0 of the type, not an
        // int. A signature with int in it would match no member.
        var signature = Blob(encoder => encoder
            .MethodSignature(default, written.IsGenericMethodDefinition ? written.GetGenericArguments().Length : 0, !written.IsStatic)
            .Parameters(parameters.Length, result => WriteResult(result, written), others => Array.ForEach(parameters, parameter => WriteParameter(others.AddParameter(), parameter))));
        EntityHandle mention = _metadata.AddMemberReference(Mention(method.DeclaringType!), Text(written.Name), signature);
        if (!method.IsGenericMethod)
            return mention;

        // The reference above names only the open method with its count of parameters; this adds
        // the types it was used with, such as int for Count<int>.
        var types = method.GetGenericArguments();
        return _metadata.AddMethodSpecification(mention, Blob(encoder =>
        {
            var arguments = encoder.MethodSpecificationSignature(types.Length);
            Array.ForEach(types, type => WriteType(arguments.AddArgument(), type));
        }));
    }

    private EntityHandle Mention(Type type)
    {
        if (_types.TryGetValue(type, out var known))
            return known;
        // Constructed generics, arrays and pointers have no name to refer to, so they are spelled
        // out as a signature. Others are found by name within their assembly, or within the outer
        // type when nested, and then the namespace stays empty. The recursion ends because
        // WriteType mentions only the generic definition, which is referred to by name.
        return _types[type] = type.IsConstructedGenericType || type.HasElementType
            ? _metadata.AddTypeSpecification(Blob(encoder => WriteType(encoder.TypeSpecificationSignature(), type)))
            : _metadata.AddTypeReference(type.DeclaringType is { } outer ? Mention(outer) : Mention(type.Assembly.GetName()), type.IsNested ? default : Text(type.Namespace), Text(type.Name));
    }

    private AssemblyReferenceHandle Mention(AssemblyName assembly)
    {
        // Keyed by the simple name alone, so the first version met stands for all later mentions
        // of that name.
        if (!_assemblies.TryGetValue(assembly.Name!, out var known))
            _assemblies[assembly.Name!] = known = _metadata.AddAssemblyReference(Text(assembly.Name), assembly.Version!, default, _metadata.GetOrAddBlob(assembly.GetPublicKeyToken() ?? []), 0, default);
        return known;
    }

    private void WriteResult(ReturnTypeEncoder result, MethodBase method)
    {
        // Constructors are no MethodInfo and so have no return parameter; their signature says
        // void.
        if (method is not MethodInfo { ReturnParameter: var returned } || returned.ParameterType == typeof(void))
        {
            result.Void();
            return;
        }
        // Modifiers come before the type in a signature, so they must be written first.
        WriteModifiers(result.CustomModifiers(), returned);
        WriteType(result.Type(returned.ParameterType.IsByRef), returned.ParameterType);
    }

    private void WriteParameter(ParameterTypeEncoder encoder, ParameterInfo parameter)
    {
        WriteModifiers(encoder.CustomModifiers(), parameter);
        WriteType(encoder.Type(parameter.ParameterType.IsByRef), parameter.ParameterType);
    }

    /// <summary>
    /// Required modifiers are part of what identifies a member: a method returning ref readonly
    /// carries one, and would not be found without it.
    /// </summary>
    private void WriteModifiers(CustomModifiersEncoder encoder, ParameterInfo parameter)
    {
        foreach (var modifier in parameter.GetRequiredCustomModifiers())
            encoder = encoder.AddModifier(Mention(modifier), isOptional: false);
    }

    /// <summary>
    /// The order of the tests matters: void* is a pointer too and must be caught before the general
    /// case, and the plain reference at the end is for what no earlier form fits. Primitives are
    /// recognised by name, so System.Int32 matches PrimitiveTypeCode.Int32.
    /// </summary>
    private void WriteType(SignatureTypeEncoder encoder, Type type)
    {
        // The callers have already told the encoder that the type is by reference, so only the
        // element is left to write.
        if (type.IsByRef)
            WriteType(encoder, type.GetElementType()!);
        else if (type.IsGenericMethodParameter)
            encoder.GenericMethodTypeParameter(type.GenericParameterPosition);
        else if (type.IsGenericTypeParameter)
            encoder.GenericTypeParameter(type.GenericParameterPosition);
        else if (type.IsSZArray)
            WriteType(encoder.SZArray(), type.GetElementType()!);
        else if (type == typeof(void*))
            encoder.VoidPointer();
        else if (type.IsPointer)
            WriteType(encoder.Pointer(), type.GetElementType()!);
        else if (type.IsGenericType)
        {
            // Inside its own members List<T> shows up as the open type, whose arguments are its
            // parameters; each is then written by its position.
            var types = type.GetGenericArguments();
            var arguments = encoder.GenericInstantiation(Mention(type.GetGenericTypeDefinition()), types.Length, type.IsValueType);
            Array.ForEach(types, argument => WriteType(arguments.AddArgument(), argument));
        }
        else if (type == typeof(object))
            encoder.Object();
        else if (type == typeof(nint))
            encoder.IntPtr();
        else if (type == typeof(nuint))
            encoder.UIntPtr();
        else if (!type.IsEnum && Enum.TryParse<PrimitiveTypeCode>(type.Name, out var primitive) && type.Namespace == nameof(System))
            encoder.PrimitiveType(primitive);
        else
            encoder.Type(Mention(type), type.IsValueType);
    }

    /// <summary>
    /// A type outside any namespace has null here and gets the empty handle.
    /// </summary>
    private StringHandle Text(string? text) => text is null ? default : _metadata.GetOrAddString(text);

    /// <summary>
    /// Each call has a builder of its own, so a signature that is written while another is still
    /// open does not mix with it.
    /// </summary>
    private BlobHandle Blob(Action<BlobEncoder> write)
    {
        var blob = new BlobBuilder();
        write(new BlobEncoder(blob));
        return _metadata.GetOrAddBlob(blob);
    }
}
