namespace Tarnwel;

// How deep snow lies around things that it would hide.
public partial class SnowCore
{
    /// <summary>
    /// Maximum depth in pixels at the foot of most things that the snow would bury: as deep as it lies when a party begins.
    /// </summary>
    protected override float BorneDepth => Math.Max(SHALLOW, Cfg.start);
}
