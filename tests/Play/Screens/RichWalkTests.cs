/*
 * Runs the tests of WalkTest with its isRich argument set.
 */
namespace Thornvale.Play.Tests.Screens;

public sealed class RichWalkTests() : WalkTest(isRich: true);
