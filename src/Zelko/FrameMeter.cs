using System.Diagnostics;

namespace Zelko;

/// <summary>Measures what each frame costs, for the report.</summary>
sealed class FrameMeter
{
    readonly List<(double LogicMs, double DrawMs, long Bytes)> frames = [];
    long began;
    long bytesBefore;
    TimeSpan drawing;

    public int Frames => frames.Count;

    public double[] FrameMs => Spread(frames.Select(frame => frame.LogicMs + frame.DrawMs));

    public double[] LogicMs => Spread(frames.Select(frame => frame.LogicMs));

    public double[] DrawMs => Spread(frames.Select(frame => frame.DrawMs));

    public double[] BytesPerFrame => Spread(frames.Select(frame => (double)frame.Bytes));

    public void BeginFrame()
    {
        began = Stopwatch.GetTimestamp();
        bytesBefore = GC.GetAllocatedBytesForCurrentThread();
        drawing = TimeSpan.Zero;
    }

    /// <summary>Books the time since a moment of this frame as drawing.</summary>
    public void DrewSince(long timestamp) => drawing += Stopwatch.GetElapsedTime(timestamp);

    public void EndFrame() => frames.Add((
        (Stopwatch.GetElapsedTime(began) - drawing).TotalMilliseconds,
        drawing.TotalMilliseconds,
        GC.GetAllocatedBytesForCurrentThread() - bytesBefore));

    /// <summary>The median and the 95th percentile.</summary>
    static double[] Spread(IEnumerable<double> values)
    {
        double[] sorted = [.. values.DefaultIfEmpty().Order()];
        return [Math.Round(sorted[sorted.Length / 2], 3), Math.Round(sorted[sorted.Length * 95 / 100], 3)];
    }
}
