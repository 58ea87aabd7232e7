using static Tarnwel.WarlordData;

namespace Tarnwel;

// After the fall the warlord is stuck in the ground: his legs come out one by one, and then they pull the rest of him out like a
// cork.
public partial class Warlord
{
    const float EMERGE_FPS = 24;

    /// <summary>Frames of Mode.Cork after which he dangles in the air, opens his eye, and shakes the earth off.</summary>
    const int LIMP = 49, EYE = 55, SHAKE = 140;

    /// <summary>Pixels of his rise over which the piles of earth are pushed aside.</summary>
    const float SPREAD_RISE = 10;

    /// <summary>What Kick.Spread adds to "spread", and the greatest value of that.</summary>
    const float SPREAD_KICK = 0.6f, SPREAD_MOST = 1.6f;

    /// <summary>
    /// In each frame "spread" covers the share SPREAD_FOLLOW of the way to its goal, which is at least SPREAD_KEPT times its
    /// value.
    /// </summary>
    const float SPREAD_KEPT = 0.97f, SPREAD_FOLLOW = 0.3f;

    /// <summary>Frames in which a leg snaps open.</summary>
    [Lasting(Because.CATALOG)] static readonly int[] LEG_OPEN = [9, 35, 61, 87];

    /// <summary>The landing from which he digs himself out; null after a load.</summary>
    WarlordLanding site;

    /// <summary>How far the piles are pushed aside: 0 at first, 1 once he is out, more for a moment when he pops out.</summary>
    float spread;

    /// <summary>Last frame whose events have happened.</summary>
    int evDone = -1;

    /// <summary>Plays Mode.Legs: the legs come out of the ground.</summary>
    void Legs(float dt)
    {
        // Fi is the index of the frame that is shown.
        int was = Fi;
        bool more = Advance(dt, EMERGE_FPS);
        foreach (int frame in LEG_OPEN)
            if (was < frame && Fi >= frame) Sfx.At("warlord_leg_open", X);
        Events(LegsEvents, DeepBob);
        if (more) return;
        Sfx.At("warlord_squeeze", X);
        Begin(Mode.Cork);
    }

    /// <summary>Plays Mode.Cork: the legs pull the rest of him out.</summary>
    void Cork(float dt)
    {
        int was = Fi;
        bool more = Advance(dt, EMERGE_FPS);
        float bob = RimNow - RimY;
        Events(CorkEvents, bob);
        float pushed = Ease.Smooth((bob - DeepBob) / SPREAD_RISE);
        spread += (Math.Max(pushed, SPREAD_KEPT * spread) - spread) * SPREAD_FOLLOW;
        site.Alive()?.Piles(spread, Fi < CorkTremble.Length ? CorkTremble[Fi] : 0);
        SoundPast(was, LIMP, "warlord_limp");
        SoundPast(was, EYE, "warlord_eye");
        SoundPast(was, SHAKE, "warlord_shake");
        if (more) return;
        site.Alive()?.Piles(Math.Max(spread, 1), 0);
        site.Alive()?.Stood();
        Begin(Mode.Stand);
    }

    void SoundPast(int was, int mark, string id)
    {
        if (was <= mark && Fi > mark) Sfx.At(id, X);
    }

    /// <summary>Lets everything happen that belongs to the frames since the last call.</summary>
    /// <param name="bob">Pixels by which he is above the height at which he stands; below 0 while he is stuck.</param>
    void Events(Ev[] all, float bob)
    {
        if (evDone >= Fi) return;
        foreach (var e in all)
        {
            if (e.Frame <= evDone || e.Frame > Fi) continue;
            if (e.Kind == Kick.Spread) spread = Math.Min(spread + SPREAD_KICK, SPREAD_MOST);
            else site.Alive()?.Kick(e, bob);
        }
        evDone = Fi;
    }
}
