namespace Tarnwel;

// Draws an emote in one view: over the sender's head or at the edge on the sender's side, and at last as steam.
public sealed partial class CoopEmotes
{
    /// <summary>Seconds: an emote pops up over a head, jumps in over the edge, and goes back to it.</summary>
    const float POP = 0.28f, JUMP_IN = 0.4f, JUMP_BACK = 0.6f;

    /// <summary>Rate per second at which an emote glides to its place.</summary>
    const float CHASE = 14;

    // All lengths are in world pixels.

    /// <summary>How far inside a view a head must be to count as seen.</summary>
    const float HEAD_MARGIN = 13;

    /// <summary>How far inside the edge an emote stays, and how far outwards from there its jump begins.</summary>
    const float EDGE_MARGIN = 20, JUMP_FROM = 28;

    /// <summary>STEAM_H: height of a picture of steam. STEAM_ABOVE: distance from the icon's middle up to the steam's.</summary>
    const float STEAM_H = 32, STEAM_ABOVE = 5;

    /// <summary>Rise of an icon that dissolves without steam, because the sheet is missing.</summary>
    const float STEAM_UP = 10;

    /// <summary>Frames of steam for each emote.</summary>
    const int STEAM_FRAMES = 10;

    /// <summary>Width and height of the arrow to the sender, and its distance from the icon.</summary>
    const float ARROW_W = 5, ARROW_H = 9, ARROW_GAP = 4;

    /// <summary>
    /// Draws a player's emote in one view. If it has to leave the sender's own view to reach the partner, that view shows only
    /// how it flies away.
    /// </summary>
    void Emote(int seat, in View view)
    {
        var emote = shown[seat];
        if (view.Key == seat && emote.Flying)
        {
            if (!emote.FlyDone) PoolOf(view).Put(icons[emote.Kind], emote.FlyPos, new(ICON * view.Scale), Color.White);
            return;
        }
        if (!emote.Arrived) return;

        // A view that both share has no entry of its own: it uses that of the partner's view.
        ref var spot = ref emote.In[view.Key == SHARED ? 1 - seat : view.Key];
        var goal = Head(seat, view) ?? spot.Pos;
        int side = goal.X > view.Middle.X ? 1 : -1;
        var mode = view.Key == seat || view.Key == SHARED || view.Holds(goal, HEAD_MARGIN * view.Scale) ? Mode.Head : Mode.Edge;
        if (mode == Mode.Edge) goal = view.Edge(side, EdgeHeight(view), EDGE_MARGIN * view.Scale);
        if (mode != spot.Now) Become(ref spot, mode, goal, emote.Age);

        float grown = Move(ref spot, goal, side, emote.Age, view.Scale), since = emote.Age - emote.ArriveAge;
        Icon(emote, view, spot.Pos, mode == Mode.Head && since < POP ? 0.5f + 0.5f * Ease.OutBack(since / POP) : grown);
        if (mode == Mode.Head) return;
        var beside = spot.Pos + new Vector2(side * view.Scale * (ICON / 2 * grown + ARROW_GAP), 0);
        var color = GlassColor(seat).WithAlpha(Maths.Clamp01(1 - emote.Steam));
        PoolOf(view).Put(arrow, beside, new Vector2(ARROW_W, ARROW_H) * view.Scale, color, side > 0 ? 0 : 180);
    }

    /// <summary>
    /// Returns the height of an emote at the edge: a little above the player who looks, if the view reaches there.
    /// </summary>
    static float EdgeHeight(in View view)
    {
        if (Seat.All[view.Key].Hero.Alive() is not { } receiver) return view.Middle.Y;
        var above = view.Middle with { Y = view.ToScreen(receiver.Pos + new Vector2(0, Cfg.emotePopHeight)).Y };
        return view.Holds(above, EDGE_MARGIN * view.Scale) ? above.Y : view.Middle.Y;
    }

    /// <summary>Switches an emote between a head and the edge of the view. One that first appears at the edge jumps in.</summary>
    static void Become(ref Spot spot, Mode mode, Vector2 goal, float age)
    {
        if (spot.Now == Mode.None && mode == Mode.Edge) spot.JumpAt = age;
        else if (!spot.Placed) spot.Pos = goal;
        (spot.Now, spot.Placed, spot.Stuck) = (mode, true, false);
    }

    /// <summary>Moves an emote; returns the factor by which its icon is enlarged, 1 for not at all.</summary>
    static float Move(ref Spot spot, Vector2 goal, int side, float age, float scale)
    {
        if (age - spot.JumpAt is < JUMP_IN + JUMP_BACK and var t)
        {
            // How deep the emote is in the view, from 0 at the edge to 1: first it jumps in, then it goes back.
            float deep = t < JUMP_IN ? Ease.OutCubic(t / JUMP_IN) : 1 - InOutCubic((t - JUMP_IN) / JUMP_BACK);
            float inward = Maths.Lerp(t < JUMP_IN ? -JUMP_FROM : 0, Cfg.emotePopDepth, deep);
            spot.Pos = goal - new Vector2(side * inward * scale, 0);
            return Maths.Lerp(1, Math.Max(Cfg.emotePopGrow, 1), deep);
        }
        spot.Pos = spot.Stuck ? goal : Maths.Lerp(spot.Pos, goal, Ease.Approach(CHASE * Time.Delta));
        spot.Stuck |= Vector2.Distance(spot.Pos, goal) < scale;
        return 1;
    }

    static float InOutCubic(float x) => x < 0.5f ? Ease.InCubic(2 * x) / 2 : 1 - Ease.InCubic(2 - 2 * x) / 2;

    void Icon(Shown emote, in View view, Vector2 at, float grown)
    {
        var (pool, scale, gone) = (PoolOf(view), view.Scale, emote.Steam);
        if (gone < 0) pool.Put(icons[emote.Kind], at, new(ICON * scale * grown), Color.White);
        else if (steam?.Length >= Kinds.Length * STEAM_FRAMES)
        {
            var puff = steam[emote.Kind * STEAM_FRAMES + Math.Min((int)(gone * STEAM_FRAMES), STEAM_FRAMES - 1)];
            pool.Put(puff, at + new Vector2(0, STEAM_ABOVE * scale), new Vector2(ICON, STEAM_H) * scale, Color.White);
        }
        else pool.Put(icons[emote.Kind], at + new Vector2(0, STEAM_UP * scale * gone), new(ICON * scale), new(1, 1, 1, 1 - gone));
    }
}
