namespace Tarnwel;

/// <summary>The small things that lie about on the ground.</summary>
public partial class GroundDecor
{
    [Unbuilt]
    public static readonly Kit First = Unpainted("Пустоши");

    [Unbuilt]
    public static readonly Kit Desert = Unpainted("Пустыня");

    public static Kit Unpainted(string title) => new() { Title = title };

    public class Kit
    {
        public string Title;

        /// <summary>The share of places that carry something.</summary>
        public float Density;
        public Piece[] Pieces = [];
    }

    [Unbuilt]
    public class Piece;
}
