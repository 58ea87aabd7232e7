namespace Tarnwel;

/// <summary>The sign before a cave, from the player's first days.</summary>
[NotSaved("посещения и вид знаков пишет обучение (TrainingSave)")]
public partial class CaveSign : Entity
{
    public enum State { Dark, Lit, Blowing, Dead }

    [Party] public static readonly List<CaveSign> All = [];

    public int Side { get; private set; }
    public State Now { get; private set; }
    public int Visits { get; private set; }

    [Unbuilt] public static void Create(SceneObject stage, int side, Cave cave, float x) { }
    [Unbuilt] public static CaveSign Of(int side) => null;

    /// <summary>Holds for signs that are made later, too.</summary>
    [Unbuilt] public static void Restore(int side, int visits, State state) { }
}
