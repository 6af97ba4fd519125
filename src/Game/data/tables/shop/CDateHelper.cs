using System.Globalization;

namespace Zelko;

/// <summary>Reads the black market's schedule texts and searches the calendar for their days.</summary>
public class CDateHelper
{
    public const int AnyDay = 0;
    public const int AnyWeekday = -1;

    public static CDateHelper GetInstance() => Single<CDateHelper>.Instance;

    /// <summary>Reads parts such as "D15:W1:H8" (day of the month, weekday, hour); a part left out keeps its value.</summary>
    public bool Parse(string? sDate, ref int day, ref int weekday, ref int hour)
    {
        if (sDate is not { Length: >= 2 })
            return false;

        foreach (string part in sDate.Split(':', StringSplitOptions.TrimEntries))
        {
            int number = 0;
            bool hasNumber = part.Length > 1 && int.TryParse(part.AsSpan(1), CultureInfo.InvariantCulture, out number);
            switch (hasNumber ? char.ToUpperInvariant(part[0]) : default)
            {
                case 'D':
                    day = number;
                    break;
                case 'W':
                    weekday = number;
                    break;
                case 'H' when number is >= 0 and < TimeSpan.HoursPerDay:
                    hour = number;
                    break;
                default:
                    Log.Error($"{part} is not legal string for CDateHerlper");
                    return false;
            }
        }
        return true;
    }

    public bool IsIndateperiod(DateTime today, DateTime begin, DateTime end) => begin <= today && today <= end;

    /// <summary>Searches <paramref name="count"/> days backward, today first.</summary>
    public bool FindDayBefore(DateTime today, int day, int weekday, int count, ref DateTime result) =>
        FindDay(today, day, weekday, count, step: -1, out result);

    /// <summary>Searches <paramref name="count"/> days forward, today first.</summary>
    public bool FindDayFuture(DateTime today, int day, int weekday, int count, ref DateTime result) =>
        FindDay(today, day, weekday, count, step: 1, out result);

    static bool FindDay(DateTime today, int day, int weekday, int count, int step, out DateTime result)
    {
        for (result = today; count > 0; count--, result = result.AddDays(step))
            if ((day == AnyDay || day == result.Day) && (weekday == AnyWeekday || weekday == (int)result.DayOfWeek))
                return true;
        return false;
    }

    public int MonthDays(int year, int month) => month is >= 1 and <= 12 ? DateTime.DaysInMonth(year, month) : 0;

    public bool IsBissextile(int year) => DateTime.IsLeapYear(year);
}
