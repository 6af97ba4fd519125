namespace Zelko.Engine;

/// <summary>What a shader gets of each vertex, numbered as in "Common.glsl".</summary>
enum VertexInput : uint { Position, Normal, Color, Data, MoreData, Uv }
