using static Tarnwel.OozeBodyData;

namespace Tarnwel;

// Where shots meet the ooze. W turns a place in its den into one in the world, and ToDen does the reverse.
public sealed partial class SaltOozeOut
{
    /// <summary>Pixels between the places that are tried along a shot.</summary>
    const float ENTRY_STEP = 2;

    /// <summary>World x of the left and right end of the ooze at rest, a few pixels outside its outline.</summary>
    float restLo, restHi;

    public Vector2 AimPoint => Rest(AIM);

    /// <summary>World x of the ooze's end toward the base.</summary>
    public float NearEdge => left ? restHi : restLo;

    /// <summary>Returns the place in the world of a point of the resting body.</summary>
    Vector2 Rest(Vector2 point) => W(BASE + point);

    /// <summary>Whether a point of the world lies within the resting body.</summary>
    bool RestSolid(Vector2 p) => Field(BODY, ToDen(p) - BASE) > EDGE;

    void MeasureRest()
    {
        float front = W(BASE.X + BODY.Min(lump => lump.X - REACH * lump.Z));
        float back = W(BASE.X + BODY.Max(lump => lump.X + REACH * lump.Z));
        (restLo, restHi) = (Math.Min(front, back), Math.Max(front, back));
    }

    /// <summary>Returns where a shot at the aim point enters the ooze.</summary>
    public Vector2 Entry(Vector2 from)
    {
        float far = Vector2.Distance(from, AimPoint);
        if (far <= 1) return AimPoint;
        for (float d = 0; d < far; d += ENTRY_STEP)
        {
            var at = Maths.Lerp(from, AimPoint, d / far);
            if (RestSolid(at)) return at;
        }
        return AimPoint;
    }

    /// <summary>World x at which a level shot from the base's side hits the creature; NaN if it misses.</summary>
    public float EntryX(float y)
    {
        if (!Standing || Killed) return float.NaN;
        for (int d = 0; d <= restHi - restLo; d++)
        {
            float x = NearEdge + d * rock.Side;
            if (RestSolid(new(x, y))) return x;
        }
        return float.NaN;
    }

    /// <summary>Whether a shot meets the ooze on this stretch, and where first; "to" if it doesn't.</summary>
    public bool Hits(Vector2 from, Vector2 to, out Vector2 at)
    {
        if (Standing && !Killed)
        {
            int steps = Math.Max(1, Maths.CeilInt(Vector2.Distance(from, to)));
            for (int i = 0; i <= steps; i++)
                if (RestSolid(at = Maths.Lerp(from, to, i / (float)steps))) return true;
        }
        at = to;
        return false;
    }
}
