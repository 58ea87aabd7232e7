namespace Tarnwel;

// Which links of the fence rise and which fall. A link's own times, such as Back, are in seconds. Constants such as BODY_END are
// phases: "BODY_END * Slow" is in seconds, too.
public sealed partial class BaseFence
{
    /// <summary>
    /// Moves all pieces of a side's fence on by one frame, puts up new ones, and removes those that have fallen.
    /// </summary>
    void Plan(Side side, float dt)
    {
        var segs = side.Segs;
        foreach (var seg in segs)
        {
            seg.T += dt;
            // The body of a tail waits until the strands between it and the fence's end are gone.
            if (seg.Falling && seg.EndT / Slow <= END_STRANDS) seg.Back += dt;
        }
        RaiseOrFell(segs, side.LinksNeeded);
        for (int i = segs.Count - 1; i >= 0; i--)
        {
            if (!segs[i].Falling || segs[i].Back < BODY_END * Slow || segs[i].EndT > 0) continue;
            Kill(segs[i]);
            segs.RemoveAt(i);
        }
        foreach (var seg in segs)
        {
            if (!seg.Falling) Fit(side, seg);
            MoveFragments(seg, dt);
            MoveEnd(side, seg, dt);
        }
    }

    /// <summary>Lets at most one link start to rise or to fall, a step after the one before it.</summary>
    void RaiseOrFell(List<Seg> segs, int wanted)
    {
        int standing = 0;
        while (standing < segs.Count && !segs[standing].Falling) standing++;
        bool falls = standing < segs.Count;
        if (standing < wanted && !falls && (standing == 0 || segs[^1].T >= Step)) segs.Add(Make(standing));
        else if (standing > wanted && (!falls || segs[standing].Back >= Step))
        {
            var last = segs[standing - 1];
            // A link that hasn't risen fully begins its fall from where it is.
            (last.Falling, last.Back) = (true, Math.Max(0, BODY_END * Slow - last.T));
        }
    }

    /// <summary>Makes a link the tail if it is the last one that is needed, and cuts it off where the fence ends.</summary>
    static void Fit(Side side, Seg seg) =>
        (seg.Tail, seg.Len) = (side.LinksNeeded == seg.Index + 1, Math.Clamp(side.Reach - seg.Start, 0, SEG));

    /// <summary>Raises the fragments of a link's footing that its length covers, and lowers the others.</summary>
    static void MoveFragments(Seg seg, float dt)
    {
        for (int i = 0; i < FRAGS; i++)
            if (seg.Falling) seg.FragT[i] = Math.Min(seg.FragT[i], BODY_END * Slow - seg.Back);
            else if (seg.Width(i) >= 1)
                (seg.FragW[i], seg.FragT[i]) = (seg.Width(i), Math.Min(seg.FragT[i] + dt, BODY_END * Slow));
            else seg.FragT[i] = Math.Max(0, seg.FragT[i] - dt);
    }

    /// <summary>Moves the end of the fence. Instead of sliding it sinks, without a flash, and rises at the new reach.</summary>
    static void MoveEnd(Side side, Seg seg, float dt)
    {
        bool tail = seg.Tail && !seg.Falling;
        if (tail && seg.EndT <= 0) seg.EndAt = side.Reach;
        seg.EndUp = tail && seg.EndAt == side.Reach;
        seg.EndT = seg.EndUp ? Math.Min(seg.EndT + dt, END_FLASH * Slow) : Math.Max(0, Math.Min(seg.EndT, END_FULL * Slow) - dt);
    }
}
