namespace Zelko.kwDataCenter;

/// <summary>One row: typed values by field id.</summary>
public class CData
{
    readonly Dictionary<int, CDataBase> m_FieldData = [];

    /// <summary>The first value given for a field stays.</summary>
    public void SetData(int field, CDataBase value) => m_FieldData.TryAdd(field, value);

    public int GetDataCount(int field) => As<CDataBase>(field)?.Count ?? 0;

    public int GetFieldInt(int field) => As<CDataBaseInt>(field)?.value ?? CDataBase.InvalidInt;

    public float GetFieldFloat(int field) => As<CDataBaseFloat>(field)?.value ?? CDataBase.InvalidFloat;

    public bool GetFieldBool(int field) => As<CDataBaseBool>(field)?.value ?? CDataBase.InvalidBool;

    public string GetFieldStr(int field) => As<CDataBaseString>(field)?.value ?? CDataBase.InvalidStr;

    public int GetFieldInt(int field, int index) => As<CDataBaseArrInt>(field)?.GetValue(index) ?? CDataBase.InvalidInt;

    public float GetFieldFloat(int field, int index) => As<CDataBaseArrFloat>(field)?.GetValue(index) ?? CDataBase.InvalidFloat;

    public bool GetFieldBool(int field, int index) => As<CDataBaseArrBool>(field)?.GetValue(index) ?? CDataBase.InvalidBool;

    public string GetFieldStr(int field, int index) => As<CDataBaseArrString>(field)?.GetValue(index) ?? CDataBase.InvalidStr;

    T? As<T>(int field) where T : CDataBase => m_FieldData.GetValueOrDefault(field) as T;
}
