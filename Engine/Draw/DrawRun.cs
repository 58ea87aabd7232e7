namespace Tarnwel.Engine;

/// <summary>What goes to the graphics card in one call: pieces that share all of this, or one mesh.</summary>
/// <param name="Material">null for the plain sprites, lit and unlit together</param>
/// <param name="Own">the texture, when it isn't on the shared pages</param>
/// <param name="Values">those of the renderer alone</param>
/// <param name="Cuts">the masks that act, when there is any masking</param>
record struct DrawRun(Material? Material, Texture? Own, MaterialValues? Values, Masking Masking, ulong Cuts, bool Smooth, bool Hazy, MeshRenderer? Mesh, int First, int Count)
{
    /// <summary>Whether what comes next can be drawn in the same call.</summary>
    public readonly bool Takes(in DrawRun next) =>
        Material == next.Material && Own == next.Own && Values == next.Values && Mesh == null && next.Mesh == null
        && Masking == next.Masking && Cuts == next.Cuts && Hazy == next.Hazy;
}
