namespace Tarnwel;

// The scrap in a falling pile: pieces drop, slide and break, wheels roll, robots' heads crumble from the top.
public sealed partial class Blockade
{
    /// <summary>What the green channel of the ids picture says of a piece.</summary>
    const byte HEAD_MARK = 1, ROUND_MARK = 2;

    /// <summary>A piece of at least BREAKS_FROM pixels that isn't round breaks in two after a drop of more than HARD_DROP rows.</summary>
    const int BREAKS_FROM = 40, HARD_DROP = 3;

    /// <summary>Speed that a falling piece gains in each step, and its top speed, in cells per step.</summary>
    const float PART_GAIN = 0.35f, PART_TOP = 2.6f;

    /// <summary>Seconds until heads begin to crumble, and seconds that they take for it.</summary>
    const float HEADS_WAIT = 0.1f, HEADS_TAKE = 1.2f;

    readonly List<Part> parts = [];

    /// <summary>Finds the rigid pieces, which the red channel of the ids picture numbers.</summary>
    void FindParts()
    {
        var byId = new Part[256];
        for (int i = 0; i < idsSrc.Length; i++)
        {
            var id = idsSrc[i];
            if (id.A == 0 || id.R == 0) continue;
            if (byId[id.R] == null)
                parts.Add(byId[id.R] = new() { Fixed = true, Head = id.G == HEAD_MARK, Round = id.G == ROUND_MARK });
            byId[id.R].Px.Add(new(i % width, i / width, partsSrc[i]));
        }
        foreach (var part in parts)
        {
            part.Trim();
            part.Split = part.Round || part.Px.Count < BREAKS_FROM;
            if (!part.Head) continue;
            for (int i = 0; i < part.Px.Count; i++)
                part.Px[i] = part.Px[i] with { Fade = part.Px[i].Y * 0.65f / part.Height + 0.35f * luck.Value };
        }
    }

    void CrumbleHeads()
    {
        float progress = (fallT - HEADS_WAIT) / HEADS_TAKE;
        foreach (var part in parts)
        {
            if (!part.Head) continue;
            int kept = 0;
            for (int i = 0; i < part.Px.Count; i++)
            {
                var px = part.Px[i];
                if (px.Fade >= progress) part.Px[kept++] = px;
                else if (RoomForGrain)
                    flying.Add(new(part.X + px.X, part.Y + px.Y, Vx: luck.Range(-4, 6), Vy: luck.Range(-5, 1), px.C,
                        Stick: luck.Chance(0.7f)));
            }
            part.Px.RemoveRange(kept, part.Px.Count - kept);
        }
    }

    /// <summary>Frees the pieces whose lower edge the front has passed; the front is a row that moves down the pile.</summary>
    void LetPartsGo(float front)
    {
        foreach (var part in parts)
        {
            if (!part.Fixed || part.Head || part.Bottom > front + 1) continue;
            (part.Fixed, part.Dir) = (false, Outward(part.X + 3));
            foreach (var px in part.Px) Empty((part.Y + px.Y) * width + part.X + px.X);
        }
    }

    void MovePart(Part part)
    {
        part.V = Math.Min(part.V + PART_GAIN, PART_TOP);
        for (part.Acc += part.V; part.Acc >= 1; part.Acc--)
        {
            if (CanDrop(part, 0)) (part.Y, part.Fell) = (part.Y + 1, part.Fell + 1);
            else if (CanDrop(part, part.Dir)) SlidePart(part, part.Dir);
            else if (CanDrop(part, -part.Dir)) SlidePart(part, -part.Dir);
            else
            {
                if (part.Fell > HARD_DROP) HitGround(part);
                (part.Fell, part.V, part.Acc) = (0, 0, 0);
                return;
            }
        }
    }

    /// <summary>
    /// Whether a part can drop by one row, dx columns aside. Sand that has run into the part's own place doesn't hold it.
    /// </summary>
    bool CanDrop(Part part, int dx)
    {
        foreach (var px in part.Px)
            if (!part.Owns(px.X + dx, px.Y + 1) && !Free(part.X + px.X + dx, part.Y + px.Y + 1)) return false;
        return true;
    }

    void SlidePart(Part part, int dx)
    {
        (part.X, part.Y) = (part.X + dx, part.Y + 1);
        if (++part.Diag % 2 != 0 || !part.Round) return;
        int quarters = dx > 0 ? 1 : 3;
        part.Turn(quarters);
        if (!Fits(part)) part.Turn(4 - quarters);
    }

    bool Fits(Part part)
    {
        foreach (var px in part.Px)
            if (!Free(part.X + px.X, part.Y + px.Y)) return false;
        return true;
    }

    void HitGround(Part part)
    {
        AddPuff(part.X + 0.5f * part.Width, part.Bottom, radius: Vary(2, 3.5f), span: Vary(0.8f, 1.4f));
        if (part.Split) return;
        part.Split = true;
        var columns = part.Columns();
        if (columns.Count < 2) return;
        int cut = columns[columns.Count / 2];
        var right = new Part { X = part.X + cut, Y = part.Y, V = 0.5f, Dir = 1, Split = true };
        right.Px.AddRange(part.Px.Where(px => px.X >= cut).Select(px => px with { X = px.X - cut }));
        part.Px.RemoveAll(px => px.X >= cut);
        part.Dir = -1;
        part.Measure();
        right.Measure();
        parts.Add(right);
    }
}
