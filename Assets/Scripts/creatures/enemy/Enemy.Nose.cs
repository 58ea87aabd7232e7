namespace Tarnwel;

// A leap hits whom the creature's nose touches. Where its sheet has no known nose, the distance decides.
public abstract partial class Enemy
{
    static readonly Color NOSE_DOT = new(1, 0.15f, 0.2f), BODY_EDGE = new(0.3f, 1, 0.45f, 0.9f);
    const float EDGE_LINE = 0.5f;

    /// <summary>The glow in the throat: its radius, and how far it lies behind the nose, in pixels.</summary>
    const float EMBER = 9, EMBER_BEHIND = 4;

    /// <summary>Darkness at the creature's place from which the throat glows, 0 to 1.</summary>
    const float EMBER_DARK = 0.2f;
    static readonly Color EMBER_COL = new(1, 0.24f, 0.52f);

    /// <summary>The frame in which the boxes of all bodies were last drawn.</summary>
    [Lasting(Because.PROGRAM)] static int noseBoxFrame = -1;

    protected static Rect? BodyOf(Entity target) => target.Lives() ? target switch
    {
        PlayerBody body => body.Body,
        Robot robot => robot.Body,
        _ => null,
    } : null;

    /// <summary>Finds where the creature's nose is when it stands at "at"; false if its picture doesn't tell.</summary>
    /// <param name="pose">The picture; null for the one that is shown.</param>
    protected bool NoseAt(Sprite pose, Vector2 at, out Vector2 nose)
    {
        nose = at;
        pose ??= Spr.Lives() ? Spr.Sprite : null;
        if (!BeastParts.NoseOf(pose, out var off)) return false;
        nose = at + new Vector2(off.X * facing, off.Y);
        return true;
    }

    /// <summary>Whether the creature's nose touches the target; null if the picture of one of them doesn't tell.</summary>
    protected bool? NoseTouch(Entity target, Sprite pose = null, Vector2? at = null) => NoseTouch(BodyOf(target), pose, at);

    protected bool? NoseTouch(Rect? body, Sprite pose, Vector2? at)
    {
        if (body is not { } box || !NoseAt(pose, at ?? Pos, out var nose)) return null;
        return box.Grown(Math.Max(0, Cfg.noseSlack)).Covers(nose);
    }

    /// <summary>Where the ember in the creature's throat glows; null if its picture doesn't tell.</summary>
    protected virtual Vector2? Throat =>
        NoseAt(pose: null, Pos, out var nose) ? nose - new Vector2(EMBER_BEHIND * facing, 0) : null;

    /// <summary>Lights the mouth in the dark, so that one sees the creature.</summary>
    void LightThroat()
    {
        if (LightCore.Dark(X) > EMBER_DARK && Throat is { } throat)
            Flash.Rings(throat, EMBER, EMBER_COL, Band + L_GEAR, lit);
    }

    /// <summary>For developers who check hits: marks the nose, and frames the bodies of the first player and all robots.</summary>
    void DrawNose()
    {
        if (P == null) return;
        if (NoseAt(pose: null, Pos, out var nose))
            P.Rect(nose - new Vector2(0.5f, 0.5f), Vector2.One, NOSE_DOT, ORDER_OVERLAY, unlit: true);
        if (noseBoxFrame == Time.Frame) return;
        noseBoxFrame = Time.Frame;
        DrawBody(BodyOf(World.I.HeroBody));
        foreach (var robot in World.I.Robots) DrawBody(BodyOf(robot));
    }

    static void DrawBody(Rect? body)
    {
        if (body is not { } box) return;
        var (wide, tall) = (new Vector2(box.W, EDGE_LINE), new Vector2(EDGE_LINE, box.H));
        P.Rect(box.Min, wide, BODY_EDGE, ORDER_OVERLAY, unlit: true);
        P.Rect(new(box.X, box.Top - EDGE_LINE), wide, BODY_EDGE, ORDER_OVERLAY, unlit: true);
        P.Rect(box.Min, tall, BODY_EDGE, ORDER_OVERLAY, unlit: true);
        P.Rect(new(box.Right - EDGE_LINE, box.Y), tall, BODY_EDGE, ORDER_OVERLAY, unlit: true);
    }
}
