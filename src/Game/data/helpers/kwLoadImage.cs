namespace Zelko;

/// <summary>Loads and resamples small pictures.</summary>
public class kwLoadImage
{
    public Texture? m_Texture { get; set; }

    /// <summary>A new texture of a size, stretched from another.</summary>
    public static Texture? Resize(Texture? texture, int width, int height) => texture?.Resized(width, height);

    /// <summary>Loads a picture file; when that fails, the texture stays as it is.</summary>
    public void Load(string sPath)
    {
        Log.Info("file://" + sPath);
        try
        {
            m_Texture = Texture.FromPng(File.ReadAllBytes(sPath)) ?? m_Texture;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"cannot read {sPath}: {error.Message}");
        }
    }
}
