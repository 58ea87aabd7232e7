namespace Tarnwel;

public sealed partial class Mover
{
    /// <summary>A part that can be dragged by itself.</summary>
    public sealed partial class Pin
    {
        public string Name;

        /// <summary>The lower left corner of its box, where its owner would put it.</summary>
        public Vector2 At;
        public Vector2 Size = new(4, 4);

        /// <summary>How far it was dragged; the owner draws it so far from its place.</summary>
        public Vector2 Nudge;

        /// <summary>Writes the place in the owner's own terms.</summary>
        public Func<Vector2, string> Sheet;

        /// <summary>It belongs to the view from the orbit.</summary>
        public bool Orbit;
    }
}
