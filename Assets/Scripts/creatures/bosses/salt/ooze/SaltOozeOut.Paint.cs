using static Tarnwel.OozeBodyData;

namespace Tarnwel;

// The fine detail on the ooze's canvas: drips, cracks, spikes and feelers. Each pixel is a number that the shader gives its
// colour.
public sealed partial class SaltOozeOut
{
    /// <summary>The numbers that the shader knows. INK_SALT is the first of seven shades.</summary>
    const byte INK_FEELER = 1, INK_FEELER_TIP = 2, INK_SALT = 3, INK_TRAIL = 10, INK_DROP = 11,
        INK_CRACK = 12, INK_CRACK_WARM = 13, INK_CRACK_HOT = 14;

    /// <summary>Length of a drip's trail in pixels.</summary>
    const int TRAIL_LEN = 6;

    /// <summary>Pixels per second at which the trail grows.</summary>
    const float TRAIL_SPEED = 4;

    /// <summary>Length in pixels of a feeler, and of its dark part.</summary>
    const int FEELER_LEN = 7, FEELER_STALK = 5;

    /// <summary>Pixels above its plate up to which a spike looks for the body's top.</summary>
    const int SPIKE_CLIMB = 80;

    /// <summary>Seconds in which a crack runs its length.</summary>
    const float CRACK_TIME = 0.6f;

    /// <summary>Level of a plate, 0 to 1, from which its spike grows, and up to which feelers come through it.</summary>
    const float SPIKE_FROM = 0.7f, FEELER_UNTIL = 0.3f;

    /// <summary>Room for the pixels of the busiest frame.</summary>
    const int INKED_ROOM = 2048;

    /// <summary>The pixels that were painted last, so that only they have to be wiped.</summary>
    readonly List<int> inked = new(INKED_ROOM);

    /// <summary>Repaints the canvas.</summary>
    /// <param name="blue">How far freed oxygen has turned the biome's sky blue, from 0 to 1.</param>
    /// <param name="sinceDeath">Seconds since the ooze's death; below 0 while it lives.</param>
    void Paint(float now, float blue, float sinceDeath)
    {
        var pixels = tex.Bytes;
        foreach (int i in inked) pixels[i] = 0;
        inked.Clear();
        // The trails below the wounds show only under a blue sky, and not once the dead ooze turns to stone.
        if (blue > FAINT && sinceDeath < DIE_STONE)
            for (int k = 0; k < holesOpen; k++) Trail(k, now);
        if (sinceDeath > DIE_CRACK) Cracks(sinceDeath);
        foreach (var spike in left ? OozeCrustKit.SPIKES_L : OozeCrustKit.SPIKES) Spike(spike);
        for (int i = 0; i < WHISK.Length; i++) Feeler(i);
        tex.Apply();
    }

    /// <summary>Returns the index of the canvas's pixel at a point of the world, or −1.</summary>
    int IndexOf(Vector2 p)
    {
        int column = Maths.FloorInt(p.X - Corner.X), row = Maths.FloorInt(p.Y);
        return column is >= 0 and < CW && row is >= 0 and < CH ? column + CW * row : -1;
    }

    /// <summary>Paints the pixel at a point of the world.</summary>
    void Ink(Vector2 p, int value)
    {
        int i = IndexOf(p);
        if (i < 0) return;
        var pixels = tex.Bytes;
        if (pixels[i] == 0) inked.Add(i);
        pixels[i] = (byte)value;
    }

    /// <summary>Paints what runs down from a wound, with a drop at its end.</summary>
    /// <param name="k">Number of the wound.</param>
    void Trail(int k, float now)
    {
        int length = Math.Min(Maths.FloorInt(TRAIL_SPEED * (now - openAt[k] - DRIP_AFTER)), TRAIL_LEN);
        for (int j = 0; j < length; j++)
            Ink(W(holeAt[k]) + new Vector2(0.5f * Maths.Sin(0.8f * j + HOLE_LOOK[k].Phase), -HoleR(k) - 1 - j),
                j == length - 1 ? INK_DROP : INK_TRAIL);
    }

    /// <summary>Paints the cracks, which flicker faster and brighter as they open.</summary>
    void Cracks(float sinceDeath)
    {
        float since = sinceDeath - DIE_CRACK, opened = Ease.Smooth((since - 0.4f) / 0.7f);
        float glow = opened * (0.5f + 0.5f * Maths.Sin((10 + 20 * opened) * sinceDeath));
        byte value = glow < 0.35f ? INK_CRACK : glow < 0.7f ? INK_CRACK_WARM : INK_CRACK_HOT;
        for (int i = 0; i < CRACKS; i++)
            foreach (var point in cracks[i].AsSpan(0, (int)(Maths.Clamp01((since - crackDelay[i]) / CRACK_TIME) * CRACK_LEN)))
            {
                if (!SolidAt(W(point))) continue;
                Ink(W(point), value);
                if (opened > 0.5f && SolidAt(W(point) + Vector2.UnitX)) Ink(W(point) + Vector2.UnitX, INK_CRACK_WARM);
            }
    }

    /// <summary>Paints a spike. It stands on the body's top above its plate, and grows out from its foot.</summary>
    void Spike(OozeCrustKit.Spike spike)
    {
        // Pixels from its foot to the farthest pixel of a grown spike.
        const float FULL_REACH = 12;
        var cell = crust[spike.Cell];
        float reach = FULL_REACH * Maths.Share(SPIKE_FROM, 1, cell.Z);
        if (reach <= 0) return;
        var top = new Vector2(MathF.Floor(cell.X) + 0.5f, MathF.Floor(cell.Y) + 0.5f);
        for (int step = 0; step < SPIKE_CLIMB && SolidAt(top); step++) top.Y++;
        for (int i = 0; i < spike.Px.Length; i += 3)
        {
            var off = new Vector2(spike.Px[i] - spike.BaseX, spike.Px[i + 1]);
            if (off.Length() <= reach) Ink(top + off, INK_SALT + spike.Px[i + 2]);
        }
    }

    /// <summary>
    /// Paints feeler i of WHISK, a thread that waves. It shows only where the crust is thin, and not before the ooze has risen.
    /// </summary>
    void Feeler(int i)
    {
        int length = (int)(Maths.Lerp(1, 0.4f, bend) * Ease.Smooth((rise - 0.8f) / 0.2f) * FEELER_LEN);
        var at = Pose(new(WHISK[i].X, WHISK[i].Y));
        if (length == 0 || Level(Nearest(at)) > FEELER_UNTIL) return;
        float angle = WHISK[i].Z + (0.35f + 0.9f * rage) * Maths.Sin(2.3f * i + (0.7f * i + 3.1f) * clock + rageClock);
        for (int j = 0; j < length; j++)
        {
            at += Maths.Direction(angle + 0.25f * Maths.Sin(0.9f * j + 4 * clock + i));
            Ink(W(at), j < FEELER_STALK ? INK_FEELER : INK_FEELER_TIP);
        }
    }
}
