/*
 * Holds the graph's data and refuses wrong names when it is built, so a misspelt state or
 * parameter throws at once and not in play. The constructor runs Check on all transitions, those
 * from any state included.
 */
namespace Vantrel.Engine;

/// <summary>The parameters, layers and states that the animators of one kind of figure share.</summary>
public sealed class AnimatorGraph : Asset
{
    public AnimatorGraph(AnimatorParameter[] parameters, AnimatorLayer[] layers)
    {
        (Parameters, Layers) = (parameters, layers);
        foreach (var layer in layers)
        {
            foreach (var transition in layer.AllTransitions)
                Check(layer, transition);
        }
    }

    internal AnimatorParameter[] Parameters { get; }

    internal AnimatorLayer[] Layers { get; }

    private void Check(AnimatorLayer layer, AnimatorTransition transition)
    {
        // Looked up in the transition's own layer, so a state of another layer doesn't count.
        if (layer.Find(transition.ToHash) is null)
            throw new ArgumentException($"A transition leads to '{transition.To}', which is no state of its layer.");
        foreach (var condition in transition.Conditions)
        {
            // With no parameters at all, any condition is refused.
            if (Parameters.All(parameter => parameter.Name != condition.Parameter))
                throw new ArgumentException($"The transition to '{transition.To}' asks for the unknown '{condition.Parameter}'.");
        }
    }
}
