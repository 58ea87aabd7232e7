namespace Tarnwel.Art;

sealed partial class Ramp
{
    static readonly Rgb Warmth = Rgb.Hex(0xB0607C);
    Ramp? dim;

    /// <summary>Made from finished tones, it is dark enough already: its Dim is itself.</summary>
    Ramp(Rgb[] tones) => (this.tones, dim) = (tones, this);

    /// <summary>Two more darks of this material: its shadow is a crease, its base the light thrown back by the ground.</summary>
    public Ramp Dim => LazyInitializer.EnsureInitialized(ref dim, Dimmed);

    Ramp Dimmed() =>
        new([this[0], this[Shadow].Mix(Ink, .42f), this[Shadow].Mix(this[Base], .35f).Mix(Warmth, .2f), .. tones[2..5]]);
}
