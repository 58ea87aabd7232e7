namespace Tarnwel.Art;

sealed partial class Ramp
{
    static readonly Rgb Warmth = Rgb.Hex(0xB0607C);
    Ramp? dim;

    /// <summary>Makes a dimmed ramp of all six tones. It is dark enough: its own Dim is itself.</summary>
    Ramp(Rgb[] tones) => (this.tones, dim) = (tones, this);

    /// <summary>
    /// This material where little light comes: there its lit tone is this ramp's base. Its base is the warm light that the ground
    /// throws back, and its shadow the dark of a crease.
    /// </summary>
    public Ramp Dim => LazyInitializer.EnsureInitialized(ref dim, Dimmed);

    Ramp Dimmed() =>
        new([this[0], this[Shadow].Mix(Ink, .42f), this[Shadow].Mix(this[Base], .35f).Mix(Warmth, .2f), .. tones[2..5]]);
}
