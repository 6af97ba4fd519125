namespace Zelko.kwDataCenter;

/// <summary>The type of a field.</summary>
public enum kDataType
{
    INT,
    FLOAT,
    BOOL,
    STRING,
    ARR_INT,
    ARR_FLOAT,
    ARR_BOOL,
    ARR_STRING,
}

/// <summary>A typed value of a row; the constants are what a missing or mistyped one reads as.</summary>
public abstract class CDataBase(kDataType type)
{
    public const int InvalidInt = -1;
    public const float InvalidFloat = -1;
    public const bool InvalidBool = false;
    public const string InvalidStr = "";

    public kDataType Type => type;

    /// <summary>The length of an array; 0 for a single value.</summary>
    public virtual int Count => 0;
}

/// <summary>A single value.</summary>
public abstract class ScalarData<T>(kDataType type, T value) : CDataBase(type)
{
    public T value = value;
}

/// <summary>An array of values, which passes over indices outside it.</summary>
public abstract class ArrayData<T>(kDataType type, int length, T invalid) : CDataBase(type)
{
    public readonly T[] array = new T[length];

    public override int Count => array.Length;

    public T GetValue(int index) => index >= 0 && index < Count ? array[index] : invalid;

    public void SetValue(int index, T value)
    {
        if (index >= 0 && index < Count)
            array[index] = value;
    }
}

public class CDataBaseInt(int value) : ScalarData<int>(kDataType.INT, value);

public class CDataBaseFloat(float value) : ScalarData<float>(kDataType.FLOAT, value);

public class CDataBaseBool(bool value) : ScalarData<bool>(kDataType.BOOL, value);

public class CDataBaseString(string value) : ScalarData<string>(kDataType.STRING, value);

public class CDataBaseArrInt(int length) : ArrayData<int>(kDataType.ARR_INT, length, InvalidInt);

public class CDataBaseArrFloat(int length) : ArrayData<float>(kDataType.ARR_FLOAT, length, InvalidFloat);

public class CDataBaseArrBool(int length) : ArrayData<bool>(kDataType.ARR_BOOL, length, InvalidBool);

public class CDataBaseArrString(int length) : ArrayData<string>(kDataType.ARR_STRING, length, InvalidStr);
