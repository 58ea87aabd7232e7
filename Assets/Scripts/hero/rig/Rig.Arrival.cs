namespace Tarnwel;

// A robot gets up from its repaired wreck, out of the ground: the chassis first, then body and head hop into their places.
public sealed partial class Rig
{
    /// <summary>Seconds of the whole arrival, which ends with the head's hop.</summary>
    const float ARRIVAL = 0.95f;

    /// <summary>Seconds in which the chassis rises.</summary>
    const float RISE_TIME = 0.6f;

    /// <summary>Seconds of a part's hop.</summary>
    const float HOP_TIME = 0.35f;

    /// <summary>Seconds from the start of the arrival to the hops of body and head.</summary>
    const float BODY_HOPS = 0.51f, HEAD_HOPS = 0.6f;

    /// <summary>Pixels by which the head sits too low until it hops.</summary>
    const float HEAD_SUNK = 3;

    /// <summary>Pixels below the ground that don't count yet.</summary>
    const float HAIR = 0.001f;

    /// <summary>More rows than any picture has, so that a picture's id and a number of rows fit into one key.</summary>
    const int MAX_ROWS = 1024;

    /// <summary>Pictures without their lowest rows, by the picture's id and the number of rows.</summary>
    [Lasting(Because.CACHE)]
    static readonly Dictionary<int, Sprite> tops = [];

    /// <summary>Second on the rig's clock at which the robot began to rise; −1 unless it is rising.</summary>
    float chassisAt = -1;

    /// <summary>Pixels of the chassis that are still under the ground.</summary>
    float riseBelow;

    public bool Arriving => chassisAt >= 0 && Clock < chassisAt + ARRIVAL;

    /// <summary>Lets the robot come out of the ground from now on.</summary>
    public void Arrive()
    {
        chassisAt = Clock;
        Lift(Bobbed);
    }

    /// <summary>Works out by how many pixels the arrival moves body and head now, and sets <see cref="riseBelow"/>.</summary>
    void ArrivalShifts(out float bodyY, out float headY)
    {
        bodyY = headY = riseBelow = 0;
        if (chassisAt < 0) return;
        float t = Math.Max(0, Clock - chassisAt);
        if (t >= ARRIVAL) chassisAt = -1;
        if (chassisAt < 0 || !chassisFrame.Lives()) return;

        float left = 1 - Math.Min(t / RISE_TIME, 1);
        riseBelow = left * left * left * chassisFrame.Rect.H;

        // Each part hops in an arc of a pixel or two, which flattens towards its end.
        float bodyHop = Maths.Clamp01((t - BODY_HOPS) / HOP_TIME);
        bodyY = (1 - 0.5f * bodyHop) * 1.5f * Maths.Sin(Maths.PI * bodyHop) - riseBelow;
        float headHop = Maths.Clamp01((t - HEAD_HOPS) / HOP_TIME);
        headY = bodyY + 2 * (1 - headHop) * Maths.Sin(Maths.PI * headHop) - HEAD_SUNK * (1 - Ease.Smooth(headHop));
    }

    /// <summary>Shows what of a layer is above the ground line; returns its opacity: 0 when nothing is, otherwise 1.</summary>
    static float ClipAtGround(SpriteRenderer layer, Sprite sprite, Vector2 at)
    {
        float shown = 1;
        if (sprite.Lives())
        {
            int height = (int)sprite.Rect.H, below = at.Y < 0 ? Maths.CeilInt(-HAIR - at.Y) : 0;
            if (below >= height) shown = 0;
            else if (below > 0)
            {
                sprite = Above(sprite, below);
                at.Y += below;
            }
        }
        layer.Sprite = sprite;
        layer.Object.LocalPosition = at;
        return shown;
    }

    /// <summary>Shows the chassis sunk by this depth below the line on which it will stand.</summary>
    void Sink(float depth)
    {
        int height = (int)chassisFrame.Rect.H;
        depth = Math.Clamp(depth, 0, height);
        int below = Math.Clamp(Maths.CeilInt(depth - HAIR), 0, height - 1);
        chassis.Sprite = below > 0 ? Above(chassisFrame, below) : chassisFrame;
        chassis.Object.LocalPosition = Raise + new Vector2(0, below - depth);
        chassisAlpha = depth >= height - 1 ? 0 : 1;
    }

    /// <summary>Returns a picture without this many of its lowest rows.</summary>
    static Sprite Above(Sprite sprite, int rows)
    {
        int key = sprite.Id * MAX_ROWS + rows;
        if (tops.TryGetValue(key, out var top)) return top;
        var r = sprite.Rect;
        var rest = new Rect(r.X, r.Y + rows, r.W, r.H - rows);
        top = new(sprite, rest, new(sprite.Pivot.X, 0), sprite.PixelsPerUnit) { Name = sprite.Name };
        return tops[key] = top;
    }
}
