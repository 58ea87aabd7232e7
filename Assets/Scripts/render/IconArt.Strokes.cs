using System.Globalization;

namespace Tarnwel;

public static partial class IconArt
{
    // Strokes written as path text, as icon sets publish them: on a grid of 24 units with y downward.
    public sealed partial class Ink
    {
        /// <summary>Width and height of the icon sets' grid, in its units.</summary>
        const float GRID = 24;

        /// <summary>Width of the icon sets' strokes, as a share of the icon's width.</summary>
        const float GRID_STROKE = 2 / GRID;

        /// <summary>Straight pieces of which a curve is made.</summary>
        const int CURVE_STEPS = 6;

        /// <summary>
        /// Adds strokes, given as paths of an SVG picture: on the icon sets' grid, with y downward. Knows the commands M, L, H, V, C,
        /// A (for circles only) and Z, and their small letters.
        /// </summary>
        public Ink Strokes(params ReadOnlySpan<string> paths)
        {
            foreach (string path in paths) new PathPen(this, path).Run();
            return this;
        }

        sealed class PathPen(Ink ink, string text)
        {
            /// <summary>Index in the text of what is read next.</summary>
            int next;

            /// <summary>Where the pen is, and where it began this outline, on the icon sets' grid.</summary>
            Vector2 at, start;

            public void Run()
            {
                char command = ' ';
                while (SkipBlanks())
                {
                    if (char.IsLetter(text[next])) command = text[next++];
                    Step(command);
                    command = command switch { 'M' => 'L', 'm' => 'l', _ => command };
                }
            }

            void Step(char command)
            {
                // Small letters count from where the pen is.
                var origin = char.IsLower(command) ? at : default;
                switch (char.ToUpperInvariant(command))
                {
                    case 'M': start = at = origin + Point(); break;
                    case 'L': LineTo(origin + Point()); break;
                    case 'H': LineTo(at with { X = origin.X + Number() }); break;
                    case 'V': LineTo(at with { Y = origin.Y + Number() }); break;
                    case 'C': CurveTo(origin + Point(), origin + Point(), origin + Point()); break;
                    case 'A': ArcTo(origin); break;
                    case 'Z': LineTo(start); break;
                    default: throw new FormatException($"Icon path '{text}' has an unknown command '{command}'.");
                }
            }

            void LineTo(Vector2 to)
            {
                Vector2 a = Placed(at), b = Placed(to);
                ink.Line(a.X, a.Y, b.X, b.Y, GRID_STROKE);
                at = to;
            }

            void CurveTo(Vector2 a, Vector2 b, Vector2 to)
            {
                var from = at;
                for (int i = 1; i <= CURVE_STEPS; i++)
                {
                    float t = i / (float)CURVE_STEPS, u = 1 - t;
                    LineTo(u * u * u * from + 3 * u * u * t * a + 3 * u * t * t * b + t * t * t * to);
                }
            }

            void ArcTo(Vector2 origin)
            {
                float radius = Number();
                // A circle needs neither the second radius nor the tilt.
                (_, _) = (Number(), Number());
                bool large = Number() != 0, clockwise = Number() != 0;
                var to = origin + Point();
                Vector2 a = Placed(at), b = Placed(to), half = (b - a) / 2;
                at = to;
                if (half == default) return;
                radius = Math.Max(radius / GRID, half.Length());
                float off = MathF.Sqrt(Math.Max(0, radius * radius - half.LengthSquared())) / half.Length();
                var middle = a + half + new Vector2(half.Y, -half.X) * (clockwise != large ? off : -off);
                float first = Turns(a - middle), last = Turns(b - middle);
                if (clockwise) (first, last) = (last, first);
                ink.Arc(middle.X, middle.Y, radius, first, last, GRID_STROKE);
            }

            static Vector2 Placed(Vector2 p) => new(p.X / GRID, 1 - p.Y / GRID);

            /// <summary>Angle of a direction, in whole turns from the right, counter-clockwise.</summary>
            static float Turns(Vector2 v) => Maths.Atan2(v.Y, v.X) / (2 * Maths.PI);

            Vector2 Point() => new(Number(), Number());

            /// <summary>Reads a number. Numbers may follow one another without a gap, as in "-.5.25-3".</summary>
            float Number()
            {
                SkipBlanks();
                int from = next;
                bool point = false;
                if (next < text.Length && text[next] == '-') next++;
                for (; next < text.Length && (char.IsDigit(text[next]) || text[next] == '.' && !point); next++)
                    point |= text[next] == '.';
                return float.Parse(text.AsSpan(from, next - from), CultureInfo.InvariantCulture);
            }

            bool SkipBlanks()
            {
                while (next < text.Length && text[next] is ' ' or ',') next++;
                return next < text.Length;
            }
        }
    }
}
