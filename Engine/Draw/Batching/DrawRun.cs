namespace Tarnwel.Engine;

/// <summary>What goes to the graphics card in one call: pieces that share all of this, or one mesh.</summary>
/// <param name="Material">null for the plain sprites, lit, unlit and glowing together</param>
/// <param name="OwnTexture">the texture, when it isn't on the shared pages</param>
/// <param name="Values">material values of this renderer alone</param>
/// <param name="Extras">extra textures of the sprite, such as its snow</param>
/// <param name="MaskBits">one bit for each mask that acts, if there is any masking</param>
/// <param name="Smooth">whether some of its sprites have a smooth texture; others may be among them</param>
/// <param name="Hazy">in the sorting layer "Haze" or one in front of it; what lies behind is copied before the first of these</param>
/// <param name="Solid">
/// large, and nothing shows through: drawn without blending, for a fifth of the time on a software driver
/// </param>
/// <param name="First">number of its first corner in the camera's list, or of its first enlarged picture</param>
/// <param name="Count">number of its corners, four to a sprite, or of its enlarged pictures; 0 for a mesh</param>
record struct DrawRun(
    Material? Material, Texture? OwnTexture, MaterialValues? Values, MaterialValues? Extras,
    Masking Masking, ulong MaskBits, bool Smooth, bool Hazy, bool Solid, MeshRenderer? Mesh, int First, int Count)
{
    /// <summary>
    /// How an enlarged picture mixes with what is there; null if it may be mixed with its neighbours first, and for other runs.
    /// </summary>
    public Blend? Mix { get; set; }

    /// <summary>Number of the small picture that must be painted just before this run; −1 for none.</summary>
    public int LateJob { get; set; } = -1;

    /// <summary>Whether the next run can be drawn in one call with this one.</summary>
    public readonly bool CanJoin(in DrawRun next) =>
        Mesh == null && next.Mesh == null && Mix == next.Mix && next.LateJob < 0 && Material == next.Material
        && OwnTexture == next.OwnTexture && Extras == next.Extras && Values == next.Values
        && Masking == next.Masking && MaskBits == next.MaskBits && Solid == next.Solid && Hazy == next.Hazy;
}
