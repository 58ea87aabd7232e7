namespace Tarnwel;

/// <summary>The tutorial.</summary>
[Serializable]
public sealed class TrainingSave
{
    public bool on, running, penOpenLeft, penOpenRight;
    public int signVisitsLeft, signVisitsRight, signStateLeft, signStateRight;
}
