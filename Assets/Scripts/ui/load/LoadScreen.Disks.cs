namespace Tarnwel;

// One disk stands for a party that is written, another for one that is read. When the slot changes, the first hands over to
// the second.
public sealed partial class LoadScreen
{
    /// <summary>Seconds of one blink of a disk.</summary>
    const float DISK_BLINK = 0.6f;

    /// <summary>Seconds in which a disk stops blinking before the other one takes its place.</summary>
    const float DISK_CALM = 0.3f;

    /// <summary>Seconds in which the second disk takes the place of the first.</summary>
    const float DISK_SWAP = 0.8f;

    /// <summary>Opacity of a disk at its faintest.</summary>
    const float FAINTEST = 0.08f;

    /// <summary>Pixels between the rail, which fills up with the progress, and the disk below it.</summary>
    const int DISK_GAP = 8;

    /// <summary>Pixels that the first disk rises as it goes, and by which the second one comes up from below.</summary>
    const int DISK_RISE = 7, DISK_FLY = 14;

    Image disk;
    Sprite saveDisk, loadDisk;

    /// <summary>Whether a disk blinks while the screen covers a running world. A boot shows its disks without this.</summary>
    bool diskOn;

    void MakeDisk()
    {
        (saveDisk, loadDisk) = (Picture("ui_save"), Picture("ui_load"));
        disk = NewImage("disk", Color.White);
        SetDisk(saveDisk);
    }

    /// <summary>Gives the disk a picture, hidden until it is faded in.</summary>
    void SetDisk(Sprite sprite)
    {
        disk.Sprite = sprite;
        disk.Enabled = false;
        DiskAt(0);
    }

    /// <summary>Places the disk under the rail, shifted up by "rise" pixels.</summary>
    void DiskAt(float rise)
    {
        if (!disk.Sprite.Lives()) return;
        var size = disk.Sprite.Rect.Size;
        Put(disk, MathF.Round(-size.X / 2), MathF.Round(RAIL_Y - DISK_GAP - size.Y) + rise, size.X, size.Y);
    }

    /// <summary>Draws the blinking disk.</summary>
    /// <param name="at">Seconds since it began to blink.</param>
    /// <param name="steady">From 0 for full blinking to 1 for none.</param>
    void BlinkDisk(float at, float steady = 0)
    {
        float wave = 0.5f - 0.5f * Maths.Cos(2 * Maths.PI * (Math.Max(at, 0) % DISK_BLINK) / DISK_BLINK);
        FadeDisk(1 - (1 - FAINTEST) * Maths.Clamp01((1 - Maths.Clamp01(steady)) * wave));
    }

    void FadeDisk(float alpha)
    {
        disk.Enabled = disk.Sprite.Lives();
        disk.Color = Color.White.WithAlpha(alpha);
    }

    /// <summary>Draws the disks while the slot changes.</summary>
    /// <param name="written">Seconds that the first disk is shown at least.</param>
    /// <param name="reads">Whether the second disk follows.</param>
    void SwitchDisks(float written, bool reads)
    {
        float since = t - written;
        if (reads && since >= 0)
        {
            HandOver(since);
            return;
        }
        ShowDisk(saveDisk, 0);
        BlinkDisk(t, reads ? Ease.Smooth((since + DISK_CALM) / DISK_CALM) : 0);
    }

    /// <summary>Draws how one disk goes up and the other one comes.</summary>
    void HandOver(float since)
    {
        float share = since / DISK_SWAP;
        if (share < 0.5f)
        {
            ShowDisk(saveDisk, 4 * share * share * DISK_RISE);
            FadeDisk(Maths.Smooth(1, 0, 2 * share));
        }
        else if (share < 1)
        {
            float v = 2 * share - 1;
            ShowDisk(loadDisk, (Ease.OutBack(v, swing: 1.2f) - 1) * DISK_FLY);
            FadeDisk(Ease.Smooth(v));
        }
        else
        {
            ShowDisk(loadDisk, 0);
            BlinkDisk(since - DISK_SWAP);
        }
    }

    /// <summary>Shows this disk, shifted up by "rise" pixels.</summary>
    void ShowDisk(Sprite sprite, float rise)
    {
        disk.Sprite = sprite;
        DiskAt(rise);
    }
}
