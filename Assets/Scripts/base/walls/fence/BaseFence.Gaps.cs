namespace Tarnwel;

// Gaps in the fence. In front of each secret door the fence stops at one post and goes on at another.
public sealed partial class BaseFence
{
    /// <summary>Pixels from each edge of a door to the post beside it.</summary>
    const int POST_OUT = 3;

    /// <summary>Minimum pixels from a post to a pylon that stays.</summary>
    const int POST_CLEAR = 8;

    /// <summary>Minimum pixels from the headquarters to a gap.</summary>
    const int GAP_FROM = 15;

    /// <summary>
    /// Phases at which a rising post raises dust, stands, and at which its spark and its flash end. One unit of phase takes
    /// <see cref="Slow"/> seconds.
    /// </summary>
    const float POST_DUST = 0.1408f, POST_RISE = 0.22f, POST_SPARK = 0.3f, POST_FLASH = 0.36f;

    internal sealed class Gap(Secrets.IDoor door, Post a, Post b)
    {
        public readonly Secrets.IDoor Door = door;

        /// <summary>The post nearer to the headquarters, and the farther one.</summary>
        public readonly Post A = a, B = b;

        /// <summary>Places of the two posts, as pixels from the headquarters.</summary>
        public float Near, Far;

        // A post's middle lies half a pixel beyond its place, so −3 at one post is as far out as +4 at the other.

        /// <summary>Places where the strands stop and go on: the outer edges of the posts.</summary>
        public float CutA => Near - 3;
        public float CutB => Far + 4;

        /// <summary>Places where the footing stops and goes on: it runs under the posts to their inner edges.</summary>
        public float HoleA => Near + 5;
        public float HoleB => Far - 4;

        public bool Hides(float distance) => distance > Near - POST_CLEAR && distance < Far + POST_CLEAR;
    }

    internal sealed class Post(SpriteRenderer sr)
    {
        public readonly SpriteRenderer Sr = sr;

        /// <summary>Seconds since the post began to rise; runs back while it sinks.</summary>
        public float T;
        public bool Dusted;
    }

    internal sealed partial class Side
    {
        /// <summary>Gaps of this side, in the order of the doors.</summary>
        public readonly List<Gap> Gaps = [];

        /// <summary>Counts the changes of the gaps, after each of which the links are laid again.</summary>
        public int CutStamp;

        /// <summary>Whether the pylon at this distance from the headquarters is left out for a gap.</summary>
        public bool Hides(float distance)
        {
            foreach (var gap in Gaps)
                if (gap.Hides(distance)) return true;
            return false;
        }
    }

    /// <summary>Whether the posts stand at once in the next tick, without dust.</summary>
    bool postsSnap;

    void FindGaps(Side side)
    {
        int found = 0;
        foreach (var door in Secrets.Doors)
        {
            if (!Secrets.DoorLive(door)) continue;
            float a = (door.DoorX0 - side.Home) * side.Dir, b = (door.DoorX1 - side.Home) * side.Dir;
            float near = Math.Min(a, b) - POST_OUT, far = Math.Max(a, b) + POST_OUT;
            if (near < GAP_FROM) continue;
            var gap = GapOf(side.Gaps, door, found++);
            if (gap.Near != near || gap.Far != far) (gap.Near, gap.Far, side.CutStamp) = (near, far, side.CutStamp + 1);
        }
        for (; side.Gaps.Count > found; side.CutStamp++)
        {
            side.Gaps[^1].A.Sr.Object.Discard();
            side.Gaps[^1].B.Sr.Object.Discard();
            side.Gaps.RemoveAt(side.Gaps.Count - 1);
        }
    }

    /// <summary>
    /// Finds or makes a door's gap and moves it to this place in the list, so that those without a door end up last.
    /// </summary>
    Gap GapOf(List<Gap> gaps, Secrets.IDoor door, int place)
    {
        int at = place;
        while (at < gaps.Count && gaps[at].Door != door) at++;
        if (at == gaps.Count) gaps.Add(NewGap(door));
        (gaps[place], gaps[at]) = (gaps[at], gaps[place]);
        return gaps[place];
    }

    Gap NewGap(Secrets.IDoor door)
    {
        if (door.DoorOrder >= Entity.ORDER_FENCE)
            Log.Error($"Забор базы: вход секретки «{(door as Component)?.Object.Name ?? door.ToString()}» нарисован на слое " +
                $"{door.DoorOrder} — не позади забора (ниже {Entity.ORDER_FENCE}): " +
                "столбики проёма его не видно (Secrets.IDoor, SECRETS.md)");
        return new(door, new(Pylon(frame: 0)), new(Pylon(frame: 1)));
    }

    void MovePosts(Side side, float dt)
    {
        foreach (var gap in side.Gaps)
        {
            MovePost(side, gap.A, gap.Near, side.Covers(gap.CutA), sparks: true, dt);
            MovePost(side, gap.B, gap.Far, side.Covers(gap.CutB), sparks: false, dt);
        }
    }

    /// <param name="at">The post's distance from the headquarters.</param>
    /// <param name="covered">Whether the strands have come as far as the post.</param>
    void MovePost(Side side, Post post, float at, bool covered, bool sparks, float dt)
    {
        float goal = covered ? POST_FLASH * Slow : 0, x = side.WorldX(at + 0.5f);
        post.T = postsSnap ? goal : Maths.Toward(post.T, goal, dt);
        float phase = post.T / Slow;
        Stand(post.Sr, x, phase);
        if (post.T <= 0) post.Dusted = false;
        if (!covered) return;
        if (phase >= POST_DUST && !post.Dusted && !postsSnap) RaiseDust(x);
        post.Dusted |= phase >= POST_DUST;
        if (phase > POST_RISE && post.T < goal) Flash(side, x, glow: true, spark: sparks && phase < POST_SPARK);
    }
}
