using System.Collections;

namespace Tarnwel.Engine;

/// <summary>
/// The children of one object, or the scene's roots, in their order. Walking through them allocates nothing. Meanwhile a child
/// may be added; if one is removed, the walk may miss the next.
/// </summary>
public readonly struct ChildList : IReadOnlyList<SceneObject>
{
    readonly List<SceneObject> objects;

    internal ChildList(List<SceneObject> objects) => this.objects = objects;

    public int Count => objects.Count;
    public SceneObject this[int index] => objects[index];

    public Walk GetEnumerator() => new(objects);
    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Walk : IEnumerator<SceneObject>
    {
        readonly List<SceneObject> objects;
        int index = -1;

        internal Walk(List<SceneObject> objects) => this.objects = objects;

        public readonly SceneObject Current => objects[index];
        readonly object IEnumerator.Current => Current;
        public bool MoveNext() => ++index < objects.Count;
        public void Reset() => index = -1;
        public readonly void Dispose() { }
    }
}
