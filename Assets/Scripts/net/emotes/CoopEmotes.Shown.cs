namespace Tarnwel;

public sealed partial class CoopEmotes
{
    /// <summary>Kind of an emote that isn't shown.</summary>
    const int NONE = -1;

    /// <summary>Place of an emote: above the sender's head, or at the edge of a view that doesn't show the sender.</summary>
    enum Mode { None, Head, Edge }

    /// <summary>Place of an emote in one view.</summary>
    struct Spot
    {
        public Vector2 Pos;

        /// <summary>Whether Pos is known.</summary>
        public bool Placed;

        /// <summary>Whether the emote has caught up with its goal (a head, or the edge) and sticks to it.</summary>
        public bool Stuck;
        public Mode Now;

        /// <summary>Age of the emote when it jumped in over the edge; null if it didn't.</summary>
        public float? JumpAt;
    }

    /// <summary>A player's emote, from its sending until it has dissolved. Places are on the screen, times in seconds.</summary>
    sealed class Shown
    {
        public int Kind = NONE;

        /// <summary>Seconds since the emote was sent, and what they were when it arrived.</summary>
        public float Age, ArriveAge;

        /// <summary>
        /// Flying: the emote leaves the sender's view. FlyDone: it is out of it. Arrived: the partner can see it.
        /// </summary>
        public bool Flying, FlyDone, Arrived;
        public Vector2 FlyPos, FlyVel;

        /// <summary>Speed at which the emote still rises as it flies.</summary>
        public float FlyRise;

        /// <summary>Seconds that the emote has flown.</summary>
        public float FlyT;

        /// <summary>For each player's view the emote's place in it.</summary>
        public readonly Spot[] In = new Spot[Seat.MAX];

        /// <summary>How far the emote has dissolved since it arrived: below 0 while it is whole, 1 when it is gone.</summary>
        public float Steam => (Age - ArriveAge - Cfg.emoteLife) / STEAM_T;

        public void Begin(int kind)
        {
            (Kind, Age, FlyVel, FlyRise, FlyT) = (kind, 0, default, 0, 0);
            Flying = FlyDone = Arrived = false;
            Array.Clear(In);
        }

        /// <summary>Makes the emote older by dt seconds. One that has dissolved, or was lost on the way, is no longer shown.</summary>
        public void Grow(float dt)
        {
            Age += dt;
            if (Arrived ? Steam >= 1 : Age >= LOST) Kind = NONE;
        }
    }
}
