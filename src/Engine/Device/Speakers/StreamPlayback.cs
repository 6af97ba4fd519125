using System.Buffers;
using Raylib_cs;

namespace Zelko.Engine;

/// <summary>A clip that is handed to the device piece by piece, which lets it loop without a seam and begin anywhere.</summary>
sealed unsafe class StreamPlayback(LoadedClip clip, bool loops, StreamFeeder feeder) : Playback(clip, Open(clip.Samples!), feeder)
{
    /// <summary>The device holds two pieces, so the feeder may be late by the half second that one lasts.</summary>
    const int PieceFrames = 24000;

    readonly SoundSamples samples = clip.Samples!;
    int nextFrame;

    public override bool HasRunOut => !loops && Time > Voice.Clip.Length + PieceFrames / (float)samples.Rate;

    public override bool Feed()
    {
        Fill();
        return base.Feed();
    }

    public override void Close() => Raylib.UnloadAudioStream(Stream);

    protected override void Begin()
    {
        nextFrame = Math.Min((int)(Time * samples.Rate), samples.Frames);
        Fill();
        Raylib.PlayAudioStream(Stream);
        Feeder.Add(this);
    }

    protected override void Stop() => FadeOut();

    static AudioStream Open(SoundSamples samples)
    {
        Raylib.SetAudioStreamBufferSizeDefault(PieceFrames);
        return Raylib.LoadAudioStream((uint)samples.Rate, SoundSamples.Bits, (uint)samples.Channels);
    }

    void Fill()
    {
        while (Raylib.IsAudioStreamProcessed(Stream))
        {
            short[] piece = ArrayPool<short>.Shared.Rent(PieceFrames * samples.Channels);
            nextFrame = samples.Read(nextFrame, piece.AsSpan(0, PieceFrames * samples.Channels), loops);
            fixed (short* data = piece)
                Raylib.UpdateAudioStream(Stream, data, PieceFrames);
            ArrayPool<short>.Shared.Return(piece);
        }
    }
}
