namespace Zelko.Content;

/// <summary>The kinds of baked meshes that a place consists of. Those that are drawn stand in their drawing order.</summary>
public enum Stratum
{
    /// <summary>All that stands on the ground and casts a shadow.</summary>
    Props,

    /// <summary>Plates, paths and pools, laid over the ground.</summary>
    Paving,

    /// <summary>Grass and pebbles, shown only nearby.</summary>
    Growth,

    Ground,

    /// <summary>Mountains, with light and haze painted on.</summary>
    Backdrop,

    /// <summary>As the backdrop, but drifting round the place.</summary>
    Clouds,

    /// <summary>Moon and stars, shown only after dark.</summary>
    Stars,

    Glass,

    /// <summary>Unseen: what one walks on.</summary>
    Floor,

    /// <summary>Unseen: the true shapes of walls and of what stands beyond the border, which stop shots and the camera.</summary>
    Cover,

    /// <summary>Unseen: the true shapes of what stands in the field, which stop shots and give way to the camera.</summary>
    Obstacles,

    /// <summary>Unseen: the border and the smooth outlines of props, along which walkers slide.</summary>
    Walls,

    /// <summary>Unseen: what only the creatures' paths avoid.</summary>
    Shunned,
}
