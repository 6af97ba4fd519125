/*
 * Carries class instances over a format that has no code for them. ToObject lists each public
 * field as a name and a wrapped value beside the class name; the encoder then writes that as an
 * ordinary object. On the way back the decoder asks Describes about each nested object and passes
 * those that match to ToInstance, which makes the class and sets its fields by name.
 */
using System.Reflection;
using static Zelko.VNetSdk.DefaultTypedDataSerializer;

namespace Zelko.VNetSdk;

/// <summary>Marks a class whose instances may be put into a container; their public fields travel.</summary>
public interface SerializableTypedData;

/// <summary>Turns instances into objects that name their class and fields, and back.</summary>
static class TypedClasses
{
    /// <summary>What a field can hold, in the order of the type codes from BOOL on.</summary>
    static readonly Type[] FieldTypes =
    [
        typeof(bool), typeof(byte), typeof(short), typeof(int), typeof(long), typeof(float), typeof(double), typeof(string),
        typeof(bool[]), typeof(ByteArray), typeof(short[]), typeof(int[]), typeof(long[]), typeof(float[]), typeof(double[]),
        typeof(string[]), typeof(TypedArray), typeof(TypedObject), typeof(SerializableTypedData),
    ];

    public static TypedObject ToObject(object instance)
    {
        if (instance is not SerializableTypedData)
            throw new TypedCodecError($"Cannot serialize object: {instance} -- It doesn't implement the SerializableTypedData interface");

        var fields = new TypedArray();
        foreach (var field in FieldsOf(instance.GetType()))
        {
            var entry = new TypedObject();
            entry.PutUtfString(FIELD_NAME_KEY, field.Name);
            entry.Put(FIELD_VALUE_KEY, Wrap(field.GetValue(instance)));
            fields.AddTypedObject(entry);
        }

        var described = new TypedObject();
        described.PutUtfString(CLASS_MARKER_KEY, instance.GetType().FullName!);
        described.PutTypedArray(CLASS_FIELDS_KEY, fields);
        return described;
    }

    public static bool Describes(TypedObject value) => value.ContainsKey(CLASS_MARKER_KEY) && value.ContainsKey(CLASS_FIELDS_KEY);

    /// <summary>The name comes from a peer, so only a class among the known ones is ever made.</summary>
    public static object ToInstance(TypedObject described, Type[] known)
    {
        object? name = described.GetData(CLASS_MARKER_KEY).data;
        // The name is only compared with the known types and never used to load one. With an empty
        // list each name is refused.
        var type = known.FirstOrDefault(type => Equals(type.FullName, name)) ?? throw new TypedCodecError($"Cannot find type: {name}");
        try
        {
            // The class needs a public constructor without parameters. Fields that the description
            // leaves out keep the values which that constructor gave them.
            object instance = Activator.CreateInstance(type)!;
            foreach (var entry in described.GetTypedArray(CLASS_FIELDS_KEY)?.OfType<TypedObject>() ?? [])
                FieldOf(type, entry.GetUtfString(FIELD_NAME_KEY)).SetValue(instance, entry.GetData(FIELD_VALUE_KEY).data);
            return instance;
        }
        catch (Exception error) when (error is TypedError or ArgumentException)
        {
            // A getter that meets the wrong type throws TypedError, and SetValue throws
            // ArgumentException when the value does not fit the field. Errors from FieldOf are
            // already TypedCodecErrors and pass through.
            throw new TypedCodecError($"Cannot deserialize object: {name}", error);
        }
    }

    /// <summary>
    /// Static fields, private fields and properties do not travel. Both directions use this one
    /// filter, so a field that can be sent can also be found on return.
    /// </summary>
    static FieldInfo[] FieldsOf(Type type) => type.GetFields(BindingFlags.Public | BindingFlags.Instance);

    static FieldInfo FieldOf(Type type, string? name) => FieldsOf(type).FirstOrDefault(field => field.Name == name)
        ?? throw new TypedCodecError($"The deserialized class ({type.FullName}) doesn't contain the field: {name}");

    static TypedDataWrapper Wrap(object? value)
    {
        if (value == null)
            return new(TypedDataType.NULL, null);

        // The index gives the type code, so FieldTypes and the enum must keep the same order: int
        // is at index 3, and BOOL + 3 is INT. The last entry matches any implementing class and
        // gives CLASS.
        int index = Array.FindIndex(FieldTypes, type => type.IsInstanceOfType(value));
        return index >= 0
            ? new(TypedDataType.BOOL + index, value)
            : throw new TypedCodecError($"Cannot serialize object: {value} -- unsupported type!");
    }
}
