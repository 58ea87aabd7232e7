namespace Tarnwel;

/// <summary>The catalogue of effects in the effect designer.</summary>
public static partial class FxKit
{
    public const int ORDER = 7600;

    public sealed class Item
    {
        public string Title, Group;

        /// <summary>The classes whose knobs belong to it.</summary>
        public string[] Owners = [];

        /// <summary>Where the game shows it.</summary>
        public string Where;

        /// <summary>Plays it once at a point.</summary>
        public Action<Vector2> Spawn;

        /// <summary>Draws one moment of it.</summary>
        public Action<Vector2, float> Frame;

        /// <summary>After so many seconds it starts again.</summary>
        public float Beat = 1.4f;

        public bool Changed => Array.Exists(Owners, Fx.Changed);
    }

    [Unbuilt] public static IReadOnlyList<Item> Items => [];
}
