using System.Globalization;

namespace Tarnwel;

public static partial class UnitFit
{
    /// <summary>One value that can be tuned: a point in pixels, or a single number in its y.</summary>
    public sealed class Joint
    {
        readonly Action<Vector2> push;

        public string Key { get; }

        /// <summary>Names the unit, and the source that the value belongs to.</summary>
        public string Where { get; }

        /// <summary>Format in which the value is shown: {0} is x, {1} is y.</summary>
        public string Form { get; }

        /// <summary>True if only y can be changed.</summary>
        public bool Flat { get; }

        /// <summary>The value in the program's source.</summary>
        public Vector2 Code { get; private set; }
        public Vector2 Value { get; private set; }

        /// <summary>The value in the designer's own file, or in the configuration.</summary>
        public Vector2 Saved { get; private set; }

        /// <summary>The value with which this run began, or that it has written into the source since.</summary>
        public Vector2 Launch { get; private set; }

        /// <summary>Step of the value, which is always a whole multiple of it.</summary>
        public float Grain { get; }

        /// <summary>True for a value of the configuration, which is saved there and nowhere else.</summary>
        public bool InConfig { get; init; }

        /// <summary>Whether the value differs from the program's source, saved or not.</summary>
        public bool Moved => !Same(Value, Code);

        /// <summary>Whether the value was changed since it was last saved.</summary>
        public bool Dirty => !Same(Value, Saved);

        /// <summary>Whether Undo would change the value.</summary>
        public bool Touched => !Same(Value, Launch);

        /// <summary>Whether the value differs from the source, and has to be kept in the designer's own file.</summary>
        public bool Edited => Moved && !InConfig;

        /// <summary>
        /// Whether the value can't be edited now, as two play over the network: the other machine's world wouldn't hear of it. It
        /// only hears of the host's configuration.
        /// </summary>
        public bool Fixed => Lockstep.Pair && (!InConfig || Lockstep.Visiting);

        /// <summary>
        /// Whether this run has written the value into the source's table. The running program was built before, so its own table
        /// doesn't have the value.
        /// </summary>
        public bool Baked { get; private set; }

        /// <param name="push">Where a new value goes.</param>
        public Joint(string key, string where, string form, bool flat, Vector2 code, Action<Vector2> push, float grain)
        {
            (Key, Where, Form, Flat, this.push) = (key, where, form, flat, push);
            Grain = grain > 0 ? grain : 1;
            Code = Value = Saved = Launch = code;
        }

        /// <summary>Rounds to whole steps. It counts in decimal, so that ten hundredths are a tenth.</summary>
        public float Snap(float v) => (float)((decimal)Maths.Round(v / Grain) * (decimal)Grain);

        /// <summary>Edits the value. Does nothing to a joint that is <see cref="Fixed"/>.</summary>
        public void Set(Vector2 v)
        {
            if (!Fixed) Put(v);
        }

        /// <summary>Sets the value for the game itself, also while two play over the network.</summary>
        internal void Put(Vector2 v)
        {
            Value = new(Flat ? Code.X : Snap(v.X), Snap(v.Y));
            push(Value);
            if (InConfig) Saved = Value;
            Version++;
        }

        /// <summary>Takes a value that was changed elsewhere.</summary>
        public void Follow(Vector2 v) => Value = Saved = v;

        /// <summary>Called when the program starts, after the designer's own file has been read.</summary>
        public void Begin() => Saved = Launch = Value;

        /// <summary>Notes that the value is saved now.</summary>
        public void Keep() => Saved = Value;

        /// <summary>Notes that the value now stands in the program's source.</summary>
        public void Settle()
        {
            Code = Saved = Launch = Value;
            Baked = !InConfig;
        }

        public void Undo()
        {
            if (Touched) Set(Launch);
        }

        public void Revert()
        {
            if (Dirty) Put(Saved);
        }

        public void Reset() => Set(Code);

        /// <summary>Moves a point by whole pixels, whatever the grain.</summary>
        public void Nudge(int dx, int dy) => Set(Value + new Vector2(dx, dy));

        /// <summary>Writes a value in the joint's form.</summary>
        public string Show(Vector2 value)
        {
            if (Grain >= 1) return string.Format(CultureInfo.InvariantCulture, Form, (int)value.X, (int)value.Y);
            return string.Format(CultureInfo.InvariantCulture, Form, value.X, value.Y);
        }

        public string Report() => $"{Where}: {Show(Code)}  →  {Show(Value)}";
    }
}
