namespace Tarnwel;

// Under the picture a disk, an arrow and a bin act out what holding the button does: the disk flies into the bin.
public sealed partial class ReleaseMenu
{
    /// <summary>Height of the signs from the card's middle, and the gap between them.</summary>
    const int TRIO_Y = -38, WIPE_GAP = 5;

    /// <summary>
    /// Look of the bin: how far its lid is down, 1 for shut; the lid's opacity; and the size to which the bin is squashed.
    /// </summary>
    readonly record struct Bin(float Shut, float LidAlpha, float Scale);

    /// <summary>Draws the disk's way into the bin.</summary>
    /// <param name="lit">Whether the signs are chosen, so that holding the button wipes the slot.</param>
    /// <param name="k">Share of the time that the button has been held, 0 to 1.</param>
    /// <param name="locked">Whether the slot has been wiped; the lid then falls back on the bin.</param>
    void TrioPaint(SlotCard card, bool lit, float k, bool locked)
    {
        if (!card.Filled)
        {
            EmptyDisk(card);
            return;
        }
        Color ink = lit ? WHITE : Unselected, red = lit ? WIPE_RED : Unselected;
        Vector2 disk = Size(card.Disk), arrow = Size(card.Arrow), body = Size(card.Body), lid = Size(card.Lid);
        float diskX = disk.X / 2 - (disk.X + WIPE_GAP + arrow.X + WIPE_GAP + body.X) / 2;
        float arrowX = diskX + disk.X / 2 + WIPE_GAP + arrow.X / 2, binX = arrowX + arrow.X / 2 + WIPE_GAP + body.X / 2;

        var bin = locked ? Closing(wipeT / WIPE_BACK) : Opening(k);
        float foot = TRIO_Y - (body.Y + lid.Y) / 2, top = foot + body.Y * bin.Scale;
        Put(card.Body, binX, foot + body.Y * bin.Scale / 2, bin.Scale, red);
        Put(card.Lid, binX, top + lid.Y * bin.Scale / 2 + (1 - bin.Shut) * 4, bin.Scale, red.WithAlpha(bin.LidAlpha));

        // For the first two thirds of the time the disk shrinks and flies to the bin's mouth; then it sinks into the bin.
        float way = Ease.Smooth(k / 0.68f), size = 1 - 0.6f * Ease.Smooth(k / 0.7f), half = size * disk.Y / 2;
        float mouth = top + 2 + half, sink = Ease.Smooth((k - 0.66f) / 0.34f);
        float y = way * (mouth - TRIO_Y) + TRIO_Y + sink * (top - 2 * bin.Scale - half - 1 - mouth);
        Put(card.Disk, diskX + way * (binX - diskX), y, size, ink.WithAlpha(locked ? 0 : 1));
        // Only the part above the bin's mouth is shown.
        card.Disk.Fill = sink <= 0 ? 1 : Maths.Round((half + y - top) * px) / px / (size * disk.Y);
        Put(card.Arrow, arrowX, TRIO_Y, 1, ink.WithAlpha(locked ? 0 : 1 - Ease.Smooth(4 * k)));
    }

    static Bin Opening(float k)
    {
        float shut = 1 - Ease.Smooth((k - 0.12f) / 0.33f);
        return new(shut, shut, 1 - 0.15f * Ease.Smooth(2 * k));
    }

    /// <summary>Returns the bin as it recovers from what Opening has done to it: at 0 it is as Opening leaves it at 1.</summary>
    static Bin Closing(float k) => new(Ease.Smooth(k), Ease.Smooth(k / 0.8f), 0.85f + 0.15f * Ease.OutBack(k, OVERSHOOT));

    /// <summary>Draws the sign of an empty slot: the disk alone.</summary>
    void EmptyDisk(SlotCard card)
    {
        card.Arrow.Enabled = card.Body.Enabled = card.Lid.Enabled = false;
        card.Disk.Fill = 1;
        float born = Maths.Clamp01(card.Born);
        var ink = Color.Lerp(SHADE_EDGE, EMPTY_EDGE, Ease.Smooth(card.Lit)).WithAlpha(Ease.Smooth(1.5f * born));
        Put(card.Disk, 0, TRIO_Y * Ease.OutCubic(born), Grown(born), ink);
    }
}
