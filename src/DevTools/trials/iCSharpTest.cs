using System.Text.Json;
using System.Text.RegularExpressions;

namespace Zelko;

/// <summary>Small trials of the runtime's library. Key J runs the one of regular expressions.</summary>
public sealed class iCSharpTest : Component
{
    public sealed record A(int i, string? s = null);

    public sealed record B;

    public sealed record CAB(int m_nId = 0, string[]? m_sArr = null);

    protected override void OnFrame()
    {
        if (Developer.Mode && Input.Down(Key.J))
            TestFunc3("w+$", "123.,\"nf kf ");
    }

    public void TestFunc1()
    {
        foreach (int number in new[] { 1, 1, 2, 2, 3, 3, 3, 4, 5, 5, 6, 7, 8, 8 }.Distinct())
            Log.Info($"{number}");
    }

    /// <summary>Writes one record of each kind into the working folder.</summary>
    public void TestFunc2()
    {
        foreach (object record in new object[] { new A(10), new B(), new CAB() })
            MyUtils.SaveFile($"Serialized{record.GetType().Name}.txt", JsonSerializer.Serialize(record));
    }

    public void TestFunc3(string pattern, string str) => Log.Info(Regex.IsMatch(str, pattern) ? "match" : "no match");
}
