namespace Tarnwel;

// The ladybird and the bee. A visit that has begun goes on in any weather.
public partial class TreeLawn
{
    /// <summary>
    /// Frames per second of the ladybird: as it climbs (frames 0 and 1 of its sheet) and as it flies (frames 2 and 3).
    /// </summary>
    const float BUG_FPS = 4, BUG_WINGS_FPS = 16;

    /// <summary>
    /// Seconds for which the ladybird climbs a blade, sits on the tip, and is seen flying away. BUG_FLY_SPEED: pixels that it has
    /// flown after one second; the way grows with the square of the time.
    /// </summary>
    const float BUG_CLIMB = 5, BUG_SIT = 2.5f, BUG_FLY = 2, BUG_FLY_SPEED = 16;

    const float BEE_FPS = 24;

    /// <summary>
    /// The bee's speed in pixels per second, the seconds for which it hovers, and its height above the blades in pixels.
    /// </summary>
    const float BEE_SPEED = 28, BEE_HOVER = 2.5f, BEE_UP = 9;

    /// <summary>Pixels from the tree at which the bee appears and vanishes, and within which it hovers.</summary>
    const float BEE_FROM = 94, BEE_HOVER_REACH = 38.4f;

    /// <summary>
    /// TALL: a ladybird looks for a blade of more pixels than this. TRIES: blades that it tries; then it takes the middle one.
    /// </summary>
    const int TALL = 5, TRIES = 12;

    /// <summary>Columns at each end of the lawn on which no ladybird climbs.</summary>
    const int BUG_EDGE = 8;

    /// <summary>Seconds until the next visit; they only run down by day and in fair weather (calm).</summary>
    float bugWait, beeWait;

    /// <summary>Seconds into a visit, −1 between two.</summary>
    float bugT = -1, beeT = -1;

    /// <summary>Column of the lawn's picture in which the ladybird climbs.</summary>
    int bugCol;

    /// <summary>bugDir, beeDir: −1 flies to the left, 1 to the right. beeFrom, beeHoverX: pixels from the tree.</summary>
    float bugDir, beeFrom, beeHoverX, beeDir;

    /// <summary>Counts down to the next visit; returns true when it begins.</summary>
    /// <param name="every">average seconds between two visits; 0 for no visits</param>
    static bool CountDown(ref float wait, float every, bool calm, float dt)
    {
        if (!calm || every <= 0) return false;
        wait -= dt;
        if (wait > 0) return false;
        wait = SharedRandom.Range(0.6f, 1.4f) * every;
        return true;
    }

    void Bug(float dt, bool calm)
    {
        if (bugF is not { Length: >= 4 }) return;
        if (bugT < 0)
        {
            bug.Enabled = false;
            if (!CountDown(ref bugWait, Cfg.lawnBugEvery, calm, dt)) return;
            (bugCol, bugDir, bugT) = (TallBlade(), SharedRandom.Side, 0);
            return;
        }
        bugT += dt;
        float x = ColX(bugCol), top = TreeLawnData.TOP[bugCol] - 1, gone = bugT - BUG_CLIMB - BUG_SIT;
        bool flip = bugDir < 0;
        float climbed = Maths.Lerp(0.5f, top, Ease.Smooth(bugT / BUG_CLIMB)), flown = BUG_FLY_SPEED * gone * gone;
        if (bugT < BUG_CLIMB) Put(bug, bugF[(int)(BUG_FPS * bugT) % 2], x, climbed, flip);
        else if (gone < 0) Put(bug, bugF[0], x, top, flip);
        else if (gone < BUG_FLY)
            Put(bug, bugF[2 + (int)(BUG_WINGS_FPS * bugT) % 2], x + 0.6f * flown * bugDir, top + 0.8f * flown, flip);
        else (bugT, bug.Enabled) = (-1, false);
    }

    static int TallBlade()
    {
        for (int i = 0; i < TRIES; i++)
        {
            int column = SharedRandom.Range(BUG_EDGE, TreeLawnData.W - BUG_EDGE);
            if (TreeLawnData.TOP[column] > TALL) return column;
        }
        return TreeLawnData.W / 2;
    }

    void Bee(float dt, bool calm)
    {
        if (beeF is not { Length: > 0 }) return;
        if (beeT < 0)
        {
            bee.Enabled = false;
            if (!CountDown(ref beeWait, Cfg.lawnBeeEvery, calm, dt)) return;
            beeDir = SharedRandom.Side;
            (beeFrom, beeHoverX, beeT) = (-BEE_FROM * beeDir, SharedRandom.Range(-BEE_HOVER_REACH, BEE_HOVER_REACH), 0);
            return;
        }
        beeT += dt;
        float way = Math.Abs(beeHoverX - beeFrom) / BEE_SPEED, leaving = beeT - way - BEE_HOVER, x = beeHoverX, lift = 0;
        if (beeT < way) x = beeFrom + beeT * beeDir * BEE_SPEED;
        else if (leaving < 0) x += 1.5f * Maths.Sin(5 * (beeT - way));
        else
        {
            x += leaving * beeDir * BEE_SPEED;
            lift = 3 * leaving * leaving;
        }
        if (leaving >= 0 && Math.Abs(x) > BEE_FROM)
        {
            beeT = -1;
            bee.Enabled = false;
            return;
        }
        int column = Math.Clamp(Maths.RoundInt(x + TreeLawnData.W / 2 - 0.5f), 0, TreeLawnData.W - 1);
        float bob = 2 * Maths.Sin(3.1f * beeT) + 0.6f * Maths.Sin(11 * beeT);
        float y = Math.Max((int)TreeLawnData.TOP[column], 4) + BEE_UP + bob + lift;
        Put(bee, beeF[(int)(WorldTime.Now * BEE_FPS) % beeF.Length], x, y, beeDir < 0);
    }
}
