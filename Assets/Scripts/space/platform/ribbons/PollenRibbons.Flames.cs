namespace Tarnwel;

// A burning mote: a tongue of flame that dies down to a flake of ash.
public sealed partial class PollenRibbons
{
    /// <summary>
    /// Shares of a mote's burning: the end of its flame, the start of its ash, and from when on the ash is half transparent.
    /// </summary>
    const float FLAME_UNTIL = 0.4f, ASH_FROM = 0.25f, ASH_FADES = 0.75f;

    /// <summary>Colours of flames and ash, from hottest to coolest.</summary>
    static readonly Color32[] FIRE =
        [new(255, 246, 228), new(255, 214, 120), new(255, 160, 70), new(226, 92, 52), new(190, 30, 96), new(110, 10, 66)];
    static readonly Color32 FLAME_HALO = new(255, 150, 60, 120);

    /// <param name="burnt">Share of the mote's burning that is over.</param>
    void DrawBurning(in Grain grain, Vector2 at, float burnt)
    {
        // The mote drifts away from the pad and rises, farther with some Tones than with others.
        float x = at.X + Maths.Side(at.X - platform.PadX) * 8 * burnt, y = Below(at.Y + burnt * (16f * grain.Tone / 3 + 6));
        if (burnt < FLAME_UNTIL)
        {
            // A number from 0 to 1 that is always the same for this mote, so that each flame flickers differently.
            float own = Maths.Repeat(13.7f * grain.Start, 1), flicker = 0.5f + 0.5f * Maths.Sin(31 * t + 40 * own);
            DrawFlame(x, y, Math.Min((1 - burnt / FLAME_UNTIL) * (28 * own * flicker + 10), Ceiling - y));
        }
        if (burnt < ASH_FROM) return;
        var ash = FIRE[Math.Min(2 + (int)(4 * Maths.Share(0.3f, 1, burnt)), FIRE.Length - 1)];
        dots.Put(x, y, 2, 2, burnt > ASH_FADES ? ash with { A = 150 } : ash);
    }

    void DrawFlame(float x, float y, float height)
    {
        if (height < 1) return;
        halos.Put(x - 2, y - 1, 6, 0.75f * height + 3, FLAME_HALO);
        dots.Put(x, y, 2, 0.3f * height, FIRE[0]);
        dots.Put(x, y + 0.3f * height, 2, 0.3f * height, FIRE[1]);
        dots.Put(x, y + 0.6f * height, 2, 0.25f * height, FIRE[2]);
        dots.Put(x + 0.5f, y + 0.85f * height, 1, 0.15f * height, FIRE[3]);
    }
}
