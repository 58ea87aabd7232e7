using System.Globalization;
using System.Reflection;

namespace Tarnwel;

public static partial class Fx
{
    /// <summary>One number or colour that can be changed.</summary>
    public sealed class Knob(FieldInfo place)
    {
        /// <summary>
        /// Greatest number that may be typed in, as a multiple of the slider's right end. Far greater ones would fill the memory,
        /// or hang the game. A number with a fraction may be as far below 0; a count stops at the slider's left end.
        /// </summary>
        const int BEYOND = 10;

        /// <summary>The effect's class, and the name of the field there.</summary>
        public readonly string Owner = place.DeclaringType.Name, Name = place.Name;
        public readonly KnobAttribute Mark = place.GetCustomAttribute<KnobAttribute>();

        /// <summary>The value in the code: a float, an int or a colour.</summary>
        public readonly object Code = place.GetValue(null);

        /// <summary>
        /// The value when this copy of the game last read or wrote the file, to tell whether it was changed since; null after all
        /// knobs were reset.
        /// </summary>
        internal object Saved = place.GetValue(null);

        public string Key => Owner + "." + Name;
        public string Title => Mark.Title;
        public bool IsColor => Code is Color;
        public bool IsInt => Code is int;

        public object Now
        {
            get => place.GetValue(null);
            set => place.SetValue(null, value switch
            {
                int count => Math.Clamp(count, (int)Mark.Min, BEYOND * (int)Mark.Max),
                float number => Math.Clamp(number, -BEYOND * Mark.Max, BEYOND * Mark.Max),
                _ => value,
            });
        }

        /// <summary>The present number. Counts are rounded; NaN and infinity are ignored.</summary>
        public float Value
        {
            get => Now is int whole ? whole : (float)Now;
            set
            {
                if (float.IsFinite(value)) Now = IsInt ? (object)Maths.RoundInt(value) : value;
            }
        }

        public Color Tint { get => (Color)Now; set => Now = value; }

        /// <summary>Whether the present value differs from that in the code.</summary>
        public bool Moved => !Same(Now, Code);
        public void Reset() => Now = Code;

        /// <summary>The knob's present value as a line of code.</summary>
        internal string Line => $"{Key} = {Source};";

        string Source => Now switch
        {
            int whole => whole.ToString(CultureInfo.InvariantCulture),
            float number => F(number) + "f",
            var color => ColorSource((Color)color),
        };

        static string ColorSource(Color c) => $"new Color({F(c.R)}f, {F(c.G)}f, {F(c.B)}f{(c.A < 0.999f ? $", {F(c.A)}f" : "")})";
        static string F(float v) => v.ToString("0.####", CultureInfo.InvariantCulture);
    }

    static bool Same(object a, object b) => (a, b) switch
    {
        (float x, float y) => Maths.Near(x, y),
        (Color x, Color y) => Maths.Near(x.R, y.R) && Maths.Near(x.G, y.G) && Maths.Near(x.B, y.B) && Maths.Near(x.A, y.A),
        _ => Equals(a, b),
    };
}
