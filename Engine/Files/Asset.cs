namespace Tarnwel.Engine;

/// <summary>Something loaded or made in code that outlives scenes until its owner discards it.</summary>
public abstract class Asset : Mortal
{
    public string Name { get; set; } = "";
    public int Id => id;

    internal override void Destroy() { }
}
