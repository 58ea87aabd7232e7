namespace Tarnwel;

public sealed partial class Survivors
{
    // What a person does next, and where.
    sealed partial class Folk
    {
        /// <summary>Pixels from a balcony's end to the stop there, where people look over the rail.</summary>
        const float EDGE_GAP = 5;

        /// <summary>Pixels from a stop within which a person is at it.</summary>
        const float AT_STOP = 1.5f;

        /// <summary>Pixels that people keep from each other.</summary>
        const float ROOM = 10;

        /// <summary>
        /// Pixels, for Wander. OFF_STOP: the shortest walk to a stop; also how far all other goals lie from the stops.
        /// SHORTEST_WALK: the shortest walk to one of those other goals.
        /// </summary>
        const float OFF_STOP = 6, SHORTEST_WALK = 12;

        /// <summary>The chance that what a person does next at a stop belongs to the rail.</summary>
        const float EDGE_DEED_ODDS = 0.7f;

        /// <summary>Number of random places that are tried for a walk, and of the places that Spot compares.</summary>
        const int WALK_TRIES = 10, SPOTS = 25;

        /// <summary>Columns of the stops at the balcony's two ends. The field "left" is something else: seconds.</summary>
        float Left => b.X0 + EDGE_GAP;
        float Right => b.X1 - EDGE_GAP;
        bool AtEdge => Math.Abs(x - Left) <= AT_STOP || Math.Abs(x - Right) <= AT_STOP;

        /// <summary>Direction to the nearer end of the balcony: −1 left, 1 right.</summary>
        int Outward => x >= (b.X0 + b.X1) / 2f ? 1 : -1;

        /// <summary>Chooses what the person does next: breathe, walk or do something.</summary>
        void Pick()
        {
            float whim = SharedRandom.Value;
            if (whim < Cfg.survivorsIdleChance) Breathe();
            else if (whim >= Cfg.survivorsIdleChance + Cfg.survivorsDeedChance) Wander();
            else Deed(AtEdge && SharedRandom.Chance(EDGE_DEED_ODDS) ? EdgeDeed() : PlainDeed());
        }

        void Breathe()
        {
            (state, act, face, t) = (State.Idle, BREATHE, Outward, Vary(0, frameT * ACT_LEN[BREATHE]));
            left = Vary(Cfg.survivorsIdleMin, Math.Max(Cfg.survivorsIdleMin, Cfg.survivorsIdleMax));
        }

        void Deed(int a) => (state, act, face, t) = (State.Deed, a, Outward, 0);
        void Go(float to) => (state, act, face, t, tx) = (State.Walk, walkAct, to > x ? 1 : -1, 0, to);

        /// <summary>Ends a walk. If somebody already stands there, the person walks on.</summary>
        void Halt()
        {
            // NaN if nobody is in the way, or if no place is free: then the person stays.
            float spot = Crowded() ? Spot(roomiest: false) : float.NaN;
            if (Math.Abs(spot - x) > 1) Go(spot);
            else if (AtEdge) Deed(EdgeDeed());
            else Breathe();
        }

        /// <summary>Walks to a stop, or to the roomiest of some random places.</summary>
        void Wander()
        {
            bool canL = Math.Abs(Left - x) > OFF_STOP && Free(Left);
            bool canR = Math.Abs(Right - x) > OFF_STOP && Free(Right);
            if ((canL || canR) && SharedRandom.Chance(Cfg.survivorsEdgeChance))
            {
                Go(canL && (!canR || SharedRandom.Chance(0.5f)) ? Left : Right);
                return;
            }
            float best = 0, most = -1;
            for (int i = 0; i < WALK_TRIES; i++)
            {
                float to = Vary(Left + OFF_STOP, Right - OFF_STOP);
                if (Math.Abs(to - x) >= SHORTEST_WALK && Free(to) && Room(to) > most) (best, most) = (to, Room(to));
            }
            if (most < 0) Breathe();
            else Go(best);
        }

        int EdgeDeed()
        {
            int deed;
            do deed = SharedRandom.Pick(EDGE);
            while (deed == BRA && Sheet != GIRL);
            return deed;
        }

        static int PlainDeed()
        {
            int deed;
            do deed = SharedRandom.Range(FIRST_DEED, ACTS);
            while (EDGE.Contains(deed));
            return deed;
        }

        /// <summary>Returns the nearest free place, or the roomiest one; NaN when there is none.</summary>
        float Spot(bool roomiest)
        {
            float best = float.NaN, most = float.NegativeInfinity;
            for (int i = 0; i < SPOTS; i++)
            {
                float spot = Maths.Lerp(Left, Right, i / (SPOTS - 1f)), worth = roomiest ? Room(spot) : -Math.Abs(spot - x);
                if (worth > most && Free(spot)) (best, most) = (spot, worth);
            }
            return best;
        }

        /// <summary>Whether somebody else is out on this person's balcony.</summary>
        bool Visible(Folk o) => o != this && o.b == b && o.alpha > 0;

        bool Crowded()
        {
            foreach (var o in home.folk)
                if (Visible(o) && o.state != State.Walk && Math.Abs(o.x - x) < ROOM) return true;
            return false;
        }

        /// <summary>Whether nobody stands at this column or is on the way there.</summary>
        bool Free(float to)
        {
            foreach (var o in home.folk)
                if (Visible(o) && Math.Abs((o.state == State.Walk ? o.tx : o.x) - to) < ROOM) return false;
            return true;
        }

        /// <summary>Pixels from column s to the nearest neighbour.</summary>
        float Room(float s)
        {
            float room = float.MaxValue;
            foreach (var o in home.folk)
                if (Visible(o)) room = Math.Min(room, Math.Abs(o.x - s));
            return room;
        }
    }
}
