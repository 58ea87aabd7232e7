namespace Tarnwel;

public static partial class Fx
{
    /// <summary>One number or colour that can be changed.</summary>
    public sealed partial class Knob
    {
        /// <summary>The effect class it belongs to, and its name there.</summary>
        public string Owner, Name;
        public KnobAttribute Mark;

        /// <summary>What it is in code: a float, an int or a colour.</summary>
        public object Code;

        public string Key => Owner + "." + Name;
        public string Title => Mark.Title;
        public bool IsColor => Code is Color;
        public bool IsInt => Code is int;
        [Unbuilt] public float Value { get; set; }
        [Unbuilt] public Color Tint { get; set; }
        [Unbuilt] public bool Moved => false;
        [Unbuilt] public void Reset() { }
    }
}
