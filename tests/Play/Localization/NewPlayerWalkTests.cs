/*
 * Runs the tests inherited from WalkTest with isRich set to false.
 */
using Thornvale.Play.Tests.Screens;

namespace Thornvale.Play.Tests.Localization;

public sealed class NewPlayerWalkTests() : WalkTest(isRich: false);
