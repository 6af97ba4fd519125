namespace Zelko.VNetSdk;

/// <summary>The byte with which every value begins on the wire.</summary>
public enum TypedDataType
{
    NULL,
    BOOL,
    BYTE,
    SHORT,
    INT,
    LONG,
    FLOAT,
    DOUBLE,
    UTF_STRING,
    BOOL_ARRAY,
    BYTE_ARRAY,
    SHORT_ARRAY,
    INT_ARRAY,
    LONG_ARRAY,
    FLOAT_ARRAY,
    DOUBLE_ARRAY,
    UTF_STRING_ARRAY,
    TYPED_ARRAY,
    TYPED_OBJECT,

    /// <summary>Never on the wire: an instance travels as an object that names its class and fields.</summary>
    CLASS,
}

/// <summary>A value with its type.</summary>
public sealed record TypedDataWrapper(int type, object? data)
{
    public TypedDataWrapper(TypedDataType type, object? data) : this((int)type, data) { }

    public TypedDataType Type => (TypedDataType)type;

    /// <summary>What the getters of both containers answer: the default for no value, an error for one of another type.</summary>
    internal static T? Unwrap<T>(TypedDataWrapper? wrapper) => wrapper switch
    {
        null => default,
        { data: T value } => value,
        { data: null } when default(T) == null => default,
        _ => throw new TypedError($"A value of type {wrapper.Type} was read as {typeof(T).Name}."),
    };
}

/// <summary>A container could not be encoded, or bytes are no container.</summary>
public sealed class TypedCodecError(string message, Exception? cause = null) : Exception(message, cause);

/// <summary>A container was asked for something that it does not hold.</summary>
public sealed class TypedError(string message) : Exception(message);
