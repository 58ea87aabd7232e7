namespace Tarnwel.Art;

sealed partial class Ramp
{
    static readonly Rgb Warmth = Rgb.Hex(0xB0607C);
    Ramp? dim;

    /// <summary>Makes a dimmed ramp, whose own Dim is itself.</summary>
    Ramp(Rgb[] tones) => (this.tones, dim) = (tones, this);

    /// <summary>
    /// This material in dim light: from the lit tone up, each is a tone darker. The base is warmed by light that the ground throws
    /// back, and the shadow is as dark as a crease.
    /// </summary>
    public Ramp Dim => LazyInitializer.EnsureInitialized(ref dim, Dimmed);

    Ramp Dimmed() =>
        new([this[Tone.Outline], this[Tone.Shadow].Mix(Ink, .42f), this[Tone.Shadow].Mix(this[Tone.Base], .35f).Mix(Warmth, .2f),
            .. tones[2..5]]);
}
