namespace Tarnwel;

// Streaks, puffs and scraps each have a fixed number of slots. The storm wants some of them filled: those fade in, and
// those that it lets go fade out before their slot is free again.
public partial class Duststorm
{
    /// <summary>Strength of the wind, 0 to 1, up to which things keep their direction.</summary>
    const float STILL = 0.05f;

    /// <summary>Seconds in which a puff or a scrap comes or goes.</summary>
    const float FADE = 1.5f;

    abstract class Actor
    {
        /// <summary>True while the slot is in use.</summary>
        public bool Busy;

        /// <summary>True while its actor is wanted; otherwise it fades out.</summary>
        public bool In;

        /// <summary>Opacity of the actor, 0 to 1.</summary>
        public float A;

        /// <summary>
        /// Fills this slot if there are fewer actors than wanted, or lets its actor go if there are more. Returns true if the
        /// slot was just filled.
        /// </summary>
        public bool FillOrLetGo(ref int count, int wanted)
        {
            if (!Busy && count < wanted)
            {
                (Busy, In, A) = (true, true, 0);
                count++;
                return true;
            }
            if (In && count > wanted) (In, count) = (false, count - 1);
            return false;
        }

        /// <summary>Fades in or out over "time" seconds. False if the slot is free.</summary>
        public bool TickFade(float time, float dt)
        {
            if (!Busy) return false;
            A = Maths.Toward(A, In ? 1 : 0, dt / time);
            return Busy = In || A > 0;
        }
    }

    static T[] Slots<T>(int count) where T : new() => [.. Enumerable.Range(0, count).Select(static _ => new T())];

    static int CountIn(ReadOnlySpan<Actor> actors)
    {
        int count = 0;
        foreach (var actor in actors)
            if (actor.In) count++;
        return count;
    }
}
